using System.Globalization;
using System.Text.Json;

namespace BackEnd;

/// <summary>What only the service may change, as the texts that the game reads.</summary>
static class PublicData
{
    public static Dictionary<string, string> Of(Account account)
    {
        var career = account.Career;
        var data = new Dictionary<string, string>
        {
            ["CurEnergyPieces"] = Number(account.Energy.Pieces),
            ["CurrentDeck"] = Deck(account.Collection.Equipped),
            ["CurrentExp"] = Number(career.Experience),
            ["MaxExp"] = Number(Career.ExperienceOf(career.Level)),
            ["Level"] = Number(career.Level),
            ["ELO"] = Number(career.Rating),
            ["Contract"] = JsonSerializer.Serialize(career.Contract),
            ["Relations"] = JsonSerializer.Serialize(account.Relations.Values),
            ["SponsorsAmount"] = Number(career.Sponsors),
            ["LastMatchSponsorsCheck"] = Number(career.LastMatchSponsorsCheck),
            ["LastMatchTeamChangeCheck"] = Number(career.LastMatchTeamChangeCheck)
        };
        if (career.HadFreeEnergy) data["FreeEnergyGranted"] = "True";
        if (career.Appearance is { } appearance) data["UserAppearance"] = appearance;
        if (career.Profile is { } profile)
            foreach (var property in JsonSerializer.SerializeToElement(profile).EnumerateObject())
                data[property.Name] = property.Value.ToString();
        return data;
    }

    static string Deck(Dictionary<string, string> equipped) => JsonSerializer.Serialize(CardDatabase.Cards.Values
        .Select(card => card.Type).Distinct().ToDictionary(type => $"Equiped{type}", type => equipped.GetValueOrDefault(type, "")));

    static string Number(int number) => number.ToString(CultureInfo.InvariantCulture);
}
