using Game.Testing;

namespace Forge.Soaking;

enum Outcome { Goal, Saved, Out, Lost, Offside }

/// <summary>How one try of a play went.</summary>
/// <param name="Seconds">of game time</param>
/// <param name="CameToShot">somebody of the attack had a go at the goal</param>
/// <param name="Kick">how he struck the ball, when it was not an ordinary shot</param>
/// <param name="WidestTouch">the most metres between a footballer and the ball at the touch with which he controlled it</param>
/// <param name="WentToAnother">a pass was taken by a team-mate who stood farther from the swipe's end than another</param>
sealed record Attempt(StoredPlay Play, SCSequenceDifficulty Difficulty, Outcome Outcome, float Seconds, bool CameToShot, string Kick,
    float WidestTouch, bool WentToAnother)
{
    public bool IsGoal => Outcome == Outcome.Goal;
}

/// <summary>What must not happen, with the try in which it did.</summary>
sealed record Fault(string Play, string What, string When);
