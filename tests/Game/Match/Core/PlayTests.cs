using Game.Testing;

namespace Tests.Match.Core;

/// <summary>Stored plays from launch to their outcome.</summary>
public class PlayTests
{
    static string Stored(string name)
    {
        using var database = Database.OpenToRead(Content.PathOfMade(SequenceDB.DATABASE_FILE));
        return database.Rows("select Data from Sequences where Name = $name", ("name", name))[0]["Data"];
    }

    [Fact]
    public void A_stored_play_runs_from_launch_to_its_outcome()
    {
        using var play = new PlayTry();
        play.Launch(PlayTry.Request(Stored("behind-the-line")));
        play.Continue();
        Assert.True(play.IsWaitingForSwipe);
        Assert.Equal(0, Clock.Scale);
        play.Swipe(new(-3, 0, 33));
        for (play.Continue(); !play.IsOver; play.Continue()) play.Swipe(new(2, 1, 45));
    }

    /// <summary>Whoever launched it waits for an answer.</summary>
    [Theory]
    [InlineData("no description at all")]
    [InlineData("{}")]
    [InlineData("""{"attack":[{"position":"(0, 0)"}],"defense":[],"actionPoints":[],"controlPoints":[]}""")]
    public void A_play_that_cannot_be_built_ends_at_once_and_leaves_nothing_behind(string description)
    {
        using var play = new PlayTry();
        play.Launch(PlayTry.Request(description));
        play.Continue(atMostSeconds: 2);
        Assert.Equal((true, default), (play.IsOver, play.Result));
        Assert.Empty(SequenceMNG.Instance.AttackAgents);
        Assert.Empty(SequenceMNG.Instance.GetAttackTeam().Children);
    }
}
