/*
 * Puts the mail's text together from two lists, first the player with his message, then the
 * device. The method Of appends the pieces in reading order and picks Profiles or Player for the
 * career part. Line and LineIfAny encode the value they are given, so callers pass raw text; text
 * encoded beforehand would show its escapes in the mail.
 */
using System.Globalization;
using System.Text;

namespace Game.Services;

/// <summary>The HTML of a support mail. Whatever a player has typed is encoded, his footballer's name too.</summary>
static class MailBody
{
    const int NoProfile = -1;

    public static string Of(string email, string message, SystemInfoMail device)
    {
        var body = new StringBuilder("<h4>DATOS DEL JUGADOR</h4><ul>");
        body.Append(Line("Fecha", Clock.Now.ToString("d/M/yyyy HH:mm", CultureInfo.InvariantCulture)));
        // Without a manager the comparison is null == -1, which is false, so the mail tells of the
        // current player; a selected profile of -1 lists the saved profiles instead.
        body.Append(ZVGameManager.InstanceOrNone?.SelectedProfile == NoProfile ? Profiles() : Player());
        body.Append(LineIfAny("Enviado por", email));
        if (message != "") body.Append($"<li><b>Mensaje:</b> <br><pre><i>{Encoded(message)}</i></pre>");
        body.Append("</ul><h4>DATOS DEL DISPOSITIVO</h4><ul>");
        var newest = string.IsNullOrEmpty(ZVValues.CURRENT_VERSION) ? "" : $" (última {ZVValues.CURRENT_VERSION})";
        body.Append(Line("Versión juego", GameVersion.Text + newest));
        body.Append(Line("Modelo", device.DeviceModel)).Append(Line("SO y versión", device.OperatingSystem));
        body.Append(Line("RAM", device.Ram)).Append(Line("VRAM", device.Vram)).Append(Line("Núcleos", device.ProcessorsCount));
        return body.Append("</ul><br><br>").ToString();
    }

    static string Profiles()
    {
        var slots = string.Concat(ProfileManager.Instance.Profiles.Values.Select(slot =>
            $"<li> <b>{slot.ID} ({Encoded(slot.Name)})</b><ul><li>Nación: {slot.NationID}</li><li>Equipo: {slot.TeamID}</li>"
            + $"<li>Competición: {slot.CompetitionID}</li><li>Account ID: {Encoded(slot.PFID)}</li></ul></li>"));
        // Without a slot there is no list at all, rather than an empty one.
        return slots == "" ? "" : $"<ul>{slots}</ul>";
    }

    static string Player()
    {
        var player = PlayerMNG.Instance;
        // The # format turns 0 into an empty text, so LineIfAny drops an ID of 0, while 12 gives a
        // line with "12".
        return LineIfAny("Player name", player.getName()) + LineIfAny("Profile ID", $"{player.getprofileID:#}")
            + LineIfAny("Team ID", $"{player.EquipoID:#}") + LineIfAny("Account ID", PlayfabManager.InstanceOrNone?.PlayfabId ?? "");
    }

    static string Line(string title, string value) => $"<li><b>{title}:</b> {Encoded(value)}</li>";
    static string LineIfAny(string title, string value) => value == "" ? "" : Line(title, value);
    static string Encoded(string text) => System.Security.SecurityElement.Escape(text);
}
