namespace Game.Match.Core;

/// <summary>Marks a scene in which plays are tried out. While one is loaded, plays restart in place after a goal.</summary>
public sealed class SCEditorLauncher : Component, ISingle
{
    const int FramesPerSecond = 30;

    public SCTypes.SequenceType SequenceType { get; set; }
    public SCSequenceType ExecutionMode { get; set; }
    public SCSequenceDifficulty DifficultyMode { get; set; } = SCSequenceDifficulty.NORMAL;
    public bool UseTimeStop { get; set; } = true;
    public int PlayerTeamPower { get; set; }
    public int EnemyTeamPower { get; set; }
    public SCPlayerSkills PlayerSkills { get; set; }

    protected override void Started() => DelayedLaunch();

    /// <summary>It only marks the scene: another component launches the play.</summary>
    public void Launch() { }

    public void DelayedLaunch() => Rendering.FrameRate = FramesPerSecond;
}
