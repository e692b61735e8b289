namespace Game.Match.Core;

/// <summary>All plays of the game, and which of them have been shown.</summary>
public sealed class SequenceDB : Component, ISingle
{
    public const string DATABASE_FILE = "seqDB.db";

    /// <summary>The kind of the automatic play chosen last. The commentary goes by it.</summary>
    public SCTypes.AutoplayType LastAutoplayType { get; private set; }

    public string GetSequence(SCTypes.SequenceType type, int minDifficulty, int maxDifficulty) => "";
    public string GetSequenceName(SCTypes.SequenceType type, int minDifficulty, int maxDifficulty) => "";
    public string GetSequence(string name) => "";
    public string GetAutoplaySequence(SCTypes.AutoplayType type) => "";
    public string GetAutoplaySequence(string name) => "";
    public string GetTrainingSequence(string type, int index) => "";
    public void SavePlayedSequences() { }
    public void LoadPlayedSequences() { }
}
