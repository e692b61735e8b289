using Game.Testing;

namespace Tests.Characters;

public class RefereeTests
{
    const float MetresFromShot = 2.5f;

    [Fact]
    public void When_time_first_stops_he_is_not_in_the_way_of_a_shot()
    {
        var stops = 0;
        var kinds = StoredPlay.ReadAll().Where(play => !play.IsAutomatic).GroupBy(play => play.Type);
        foreach (var stored in kinds.SelectMany(kind => kind.Take(2)))
        {
            using var play = new PlayTry();
            play.Launch(stored.Request());
            play.Continue();
            // Some plays lose the ball before anybody can swipe.
            if (play.IsOver) continue;
            stops++;
            var ball = BallController.Instance.CurrentBallPosition();
            var shot = AIManager.Instance.GoalCenterReference.Position - ball;
            var referee = Scenes.Root.All<Referee>().Single().Object.Position - ball;
            var nearest = shot * Math.Clamp(Vector3.Dot(referee, shot) / shot.LengthSquared(), 0, 1);
            Assert.True(Vector3.Distance(referee, nearest) > MetresFromShot, stored.Name);
        }
        Assert.True(stops >= kinds.Count(), $"time stopped in only {stops} plays");
    }
}
