namespace Game.Match.Ball;

/// <summary>Shows that a tap ends what is going on: a celebration, the replays of a goal, or a play without the user.</summary>
public sealed class SkipHint : Component
{
    [Child("Skip")] readonly Widget skip = null!;

    protected override void LateFrame() =>
        skip.Active = SkipTap.IsPossible && (SequenceMNG.Instance.CanBeSkipped || ReplayMNG.Instance.Goal.CanBeSkipped);
}
