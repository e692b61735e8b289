using System.Globalization;

// A namespace of its own, for the system has a Version too.
namespace Game.Services.Versions;

/// <summary>The numbers of a build. Where it comes from takes no part in comparisons.</summary>
public readonly record struct Version(
    int Major, int Minor, int Patch, int VersionCode = 0, bool SplitAPK = false, string? Commit = null, string? Branch = null)
    : IComparable<Version>, IComparable
{
    const int MostParts = 4;

    public bool IsDefined => Major >= 0 && Minor >= 0 && Patch >= 0 && (Major > 0 || Minor > 0 || Patch > 0);
    public string MajorMinor => $"{Major}.{Minor}";
    public string MajorMinorPatch => $"{MajorMinor}.{Patch}";

    (int, int, int, int) Numbers => (Major, Minor, Patch, VersionCode);

    /// <summary>A text that is no version gives one that is not defined.</summary>
    public static Version Parse(string input) => Parse(input, out _);

    public static Version Parse(string input, out string? error)
    {
        var parts = input.Split('.');
        error = parts.Length > MostParts ? $"Version: Too many components in input '{input}'" : null;
        string[] names = ["major", "minor", "patch"];
        var numbers = new int[names.Length];
        for (var i = 0; error is null && i < Math.Min(parts.Length, names.Length); i++)
            if (!int.TryParse(parts[i], CultureInfo.InvariantCulture, out numbers[i]) || numbers[i] < 0)
                error = $"Version: The {names[i]} version part is not a positive number: {parts[i]}";
        return error is null ? new(numbers[0], numbers[1], numbers[2]) : default;
    }

    public int CompareTo(Version other) => Numbers.CompareTo(other.Numbers);
    public int CompareTo(object? obj) =>
        obj is Version other ? CompareTo(other) : throw new ArgumentException("Argument is not a Version instance.", nameof(obj));

    public bool Equals(Version other) => Numbers == other.Numbers;
    public override int GetHashCode() => (Major & 0xF) << 28 | (Minor & 0xFF) << 20 | (Patch & 0xFF) << 12 | VersionCode & 0xFFF;
}
