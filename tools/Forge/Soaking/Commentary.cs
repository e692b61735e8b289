/*
 * Prints a running account of a play, each line stamped with the game's clock. Follow hooks the
 * finger's swipes, the log and the scene events, and what they bring ends up in Tell. LearnNames
 * has to run before a play's lines are told, because agents are known here only by their ids.
 */
using Game.Testing;

namespace Forge.Soaking;

/// <summary>Tells what happens in a play, line by line, with the log's lines of some tags between them.</summary>
sealed class Commentary(string[] tags)
{
    static readonly SCEventTypes[] tooFrequent =
        [SCEventTypes.BallCollided, SCEventTypes.BallCollidedGround, SCEventTypes.TimeOn, SCEventTypes.TimeOff,
            SCEventTypes.ShootSimulationFinished];

    /// <summary>
    /// Replaced as a whole for each play. An id that is not in it prints without a name.
    /// </summary>
    Dictionary<int, string> names = [];

    public void LearnNames(StoredPlay play) => names = play.NamesById();

    public void Follow(AutoPlayer player)
    {
        player.Aiming += target => Tell($"swipe to {Place(target)}, {target.Y:0.0} high. {Everybody()}");
        // ToList finishes the filter before AddRange changes the list of enabled tags.
        Debugger.EnabledTagsList.AddRange(tags.Where(tag => !Debugger.IsShown(tag)).ToList());
        Log.Written += Hear;
        foreach (var what in Enum.GetValues<SCEventTypes>().Except(tooFrequent)) SCEvents.Subscribe(what, () => Tell($"{what}{Holder()}"));
    }

    public void Tell(string what) => Console.WriteLine($"{Clock.Game,7:0.00}  {what}");

    void Hear(LogLine line)
    {
        // Log lines with other tags are heard too, and dropped here.
        if (tags.Contains(line.Tag)) Tell($"    {line.PlainText}");
    }

    string Holder()
    {
        // Events can come while there is no ball, and then the line ends after the event's name.
        if (BallController.InstanceOrNone is not { } ball) return "";
        var holder = AIManager.Instance.AgentWithBall.OrNone();
        return $" (ball {Place(ball.CurrentBallPosition())}{(holder is null ? "" : $", {Who(holder)}")})";
    }

    string Everybody() => string.Join(", ",
    [
        .. AIManager.Instance.AttackAgents.Concat(AIManager.Instance.DefenseAgents).Select(Who),
        $"goalkeeper {Place(AIManager.Instance.EnemyGoalkeeper!.Object.Position)}",
    ]);
    /// <summary>
    /// A minus marks a defender, and places are given as X and Z, without the height.
    /// </summary>
    string Who(Agent agent) => $"{(agent.IsAttacker ? "" : "-")}{names.GetValueOrDefault(agent.Id)} {Place(agent.Object.Position)}";
    static string Place(Vector3 place) => $"{place.X:0.0} {place.Z:0.0}";
}
