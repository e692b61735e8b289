using Game.Testing;

namespace Forge.Soaking;

enum Outcome { Goal, Saved, Out, Lost, Offside }

/// <summary>How one try of a play went.</summary>
/// <param name="Seconds">of game time</param>
/// <param name="CameToShot">somebody of the attack had a go at the goal</param>
/// <param name="Kick">how he struck the ball, when it was not an ordinary shot</param>
/// <param name="WidestTouch">the most metres between a footballer and the ball at the touch with which he controlled it</param>
/// <param name="Passes">swipes after which a team-mate got the ball</param>
/// <param name="PassesToNearest">those after which it was the one who had stood nearest to the swipe's end</param>
sealed record Attempt(StoredPlay Play, SCSequenceDifficulty Difficulty, Outcome Outcome, float Seconds, bool CameToShot, string Kick,
    float WidestTouch, int Passes, int PassesToNearest)
{
    public bool IsGoal => Outcome == Outcome.Goal;
}

/// <summary>What must not happen, with the try in which it did.</summary>
sealed record Fault(string Play, string What, string When);
