using System.Reflection;

namespace Game.Presentation;

/// <summary>The palette: red, green, blue and alpha, two digits each.</summary>
public static class Colors
{
    public const string ColorWhite = "#FFFFFFFF";
    public const string ColorMagenta02 = "#84093BFF";
    public const string ColorMagenta01 = "#E51067FF";
    public const string ColorMagenta03 = "#CE256AFF";
    public const string Top_Bar = "#1C2B80FF";
    public const string ColorBlueDark01 = "#181E32FF";
    public const string ColorBlueDark02 = "#141F5CFF";
    public const string ColorBlueDark03 = "#012D87FF";
    public const string ColorBlueDark04 = "#303C64FF";
    public const string ColorBlue02 = "#6F85FFFF";
    public const string ColorBlue01 = "#3756FFFF";
    public const string ColorBlue03 = "#4F5995FF";
    public const string ColorBlue04 = "#A1ADEBFF";
    public const string ColorBlue05 = "#E0E4FFFF";
    public const string ColorBlue06 = "#F0F2FFFF";
    public const string ColorBlue07 = "#677396FF";
    public const string ColorLabel01 = "#2E3342FF";
    public const string ColorLabel02 = "#474D60FF";
    public const string ColorLabel03 = "#767C8EFF";
    public const string ColorLabel04 = "#A7ADBCFF";
    public const string ColorLabel06 = "#CBD0DCFF";
    public const string ColorLabel05 = "#E9EDF8FF";
    public const string ColorRed01 = "#AB1111FF";
    public const string ColorRed03 = "#F00C0CFF";
    public const string ColorRed04 = "#FF6969FF";
    public const string ColorShadow01 = "#141F5C64";
    public const string ColorOrange05 = "#FFF0D9FF";
    public const string ColorOrange02 = "#FDDEBBFF";
    public const string ColorRed02 = "#E7B0B0FF";
    public const string ColorOrange01Team = "#FF8C01FF";
    public const string ColorOrange03 = "#FFB429FF";
    public const string ColorOrange04 = "#EC4300FF";
    public const string ColorBlue01Team = "#00FFFFFF";
    public const string ColorEnergyGreenBar_Top = "#66CC1AFF";
    public const string ColorEnergyGreenBar_Bottom = "#51B608FF";
    public const string ColorGreen01 = "#11AB18FF";
    public const string ColorGreen02 = "#65FF6CFF";
    public const string ColorGreen05 = "#C2FF5AFF";
    public const string ColorGreen03 = "#7AD34DFF";
    public const string ColorGreen04 = "#C2E6B0FF";
    public const string ColorGreen06 = "#A1FF00FF";
    public const string ColorGreen07 = "#A9FF69FF";
    public const string ColorGreen08 = "#16921BFF";
    public const string ColorGreen09 = "#9ADB2AFF";
    public const string ColorPurple01 = "#906BE7FF";
    public const string ColorPurple02 = "#A575F8FF";
    public const string ColorPurple03 = "#8B48FFFF";
    public const string ColorYellow02 = "#FFEA40F4";
    public const string ColorYellow01 = "#FBC63BFF";
    public const string ColorPurple04 = "#F875F4FF";
    public const string ColorPurple05 = "#A009FFFF";
    public const string ColorPurple06 = "#AB2FFFFF";
    public const string border = "#FFEA4032";
    public const string negro_tuto = "#000000BE";
    public const string Fog_02 = "#B6CCDFFF";
    public const string Fog_01 = "#4C5F83FF";
    public const string ColorBlueHeader01 = "#79A9D2FF";
    public const string ColorBlueHeader03 = "#8BBDE8FF";
    public const string ColorBlueHeader02 = "#A0CDF1FF";
    public const string ColorBlueHeader05 = "#CEE7F7FF";
    public const string ColorBlueHeader04 = "#C5DDF1FF";
    public const string Base_Train_3D = "#00380278";
    public const string ColorBlueEXP01 = "#74E6FFFF";
    public const string ColorBlueEXP02 = "#00B9FEFF";
    public const string ColorPink01 = "#E190B1FF";
    public const string ColorLime01 = "#C1EA5DFF";
    public const string ColorLime02 = "#C0FF36FF";
    public const string ColorWhite02 = "#FFFFFFC8";
    public const string ColorUserTeam = "#FFFFFFFF";
    public const string ColorTeams = "#141F5CFF";
    public const string ColorRivalTeam = "#8BBDE8FF";

    /// <summary>Reads #RGB, #RGBA, #RRGGBB, #RRGGBBAA and names such as "red". Any other text gives a transparent colour.</summary>
    public static SKColor GetColor(string hexColor)
    {
        if (!hexColor.StartsWith('#') && Named(hexColor) is { } named) return named;
        var digits = hexColor.TrimStart('#');
        // Here the alpha comes last; Skia wants it first.
        var alpha = digits.Length is 4 or 8 ? digits.Length / 4 : 0;
        return SKColor.TryParse(digits[^alpha..] + digits[..^alpha], out var color) ? color : SKColor.Empty;
    }

    static SKColor? Named(string name) => (SKColor?)typeof(SKColors)
        .GetField(name.ToLowerInvariant().Replace("grey", "gray"), BindingFlags.Public | BindingFlags.Static | BindingFlags.IgnoreCase)
        ?.GetValue(null);
}
