namespace Game.Match.Core;

/// <summary>Keeps the lists of shown plays over a restart. They belong to the device, not to a career.</summary>
public sealed partial class SequenceDB
{
    IEnumerable<(string File, List<string> Played)> PlayedLists =>
    [
        .. m_playedSequences.Select(pair => ($"Resources/{pair.Key}.json", pair.Value)),
        .. m_autoplayPlayedSequences.Select(pair => ($"Resources/Autoplay{pair.Key}.json", pair.Value)),
    ];

    public void SavePlayedSequences()
    {
        foreach (var (file, played) in PlayedLists)
            try { Storage.WriteText(file, string.Concat(played.Select(name => name + Environment.NewLine))); }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                // A failed write only makes some plays come again sooner, so it is logged and the game goes on.
                Debugger.LogError("JUGADAS", $"{file} could not be written: {error.Message}");
            }
    }

    /// <summary>A missing or empty file leaves its list as it is.</summary>
    public void LoadPlayedSequences()
    {
        foreach (var (file, played) in PlayedLists)
        {
            var names = (Storage.ReadText(file) ?? "").Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries);
            if (names.Length == 0) continue;
            played.Clear();
            played.AddRange(names);
        }
    }
}
