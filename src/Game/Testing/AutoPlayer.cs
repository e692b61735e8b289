using Engine.Testing;

namespace Game.Testing;

/// <summary>
/// Plays in the user's place, with a real finger on the screen. Add it to any object: whenever time stops for a swipe it passes
/// as is its habit, or shoots for a corner.
/// </summary>
public sealed class AutoPlayer : Component
{
    /// <summary>Not the mouse's, which says in each frame that it is up.</summary>
    const int FingerId = 7;
    const int PointsOfSwipe = 20;
    /// <summary>After so many refused swipes it gives up its plan.</summary>
    const int MostRefusals = 3;
    const float SwipeSeconds = 0.25f;
    /// <summary>The share of its length by which a swipe may stray aside.</summary>
    const float WidestBulge = 0.04f;

    // Metres
    const float InCorner = 3, AtEdge = 3.25f, LowestShot = 0.2f, RatherHigh = 1.2f, OverTheWall = 1.9f, HighestShot = 2.1f, WildReach = 20;
    const float ShirtHeight = 1.1f, IntoSpace = 4, NearestAstray = 2.5f, FarthestAstray = 5;
    const float NearPost = 2.4f, AtPost = 3.4f, ShortestRoll = 3.5f, LongestRoll = 6;

    readonly Subscriptions subscriptions = new();
    bool isAwaited;
    int refusals;

    /// <summary>Real seconds that it looks at the pitch before each swipe.</summary>
    public float ThinkSeconds { get; set; } = 0.7f;
    /// <summary>Metres by which it misses what it aims at, at most.</summary>
    public float Scatter { get; set; } = 0.5f;
    /// <summary>The share of swipes that go anywhere: backwards, too short, out of the zone.</summary>
    public float WildShare { get; set; }
    /// <summary>How it passes at first. After a swipe that was refused it does what the author meant.</summary>
    public PassHabit Habit { get; set; }
    public ShotHabit Shots { get; set; }
    /// <summary>It shoots as well as this one, and as badly.</summary>
    public Finisher Finisher { set => (Shots, WildShare, Scatter) = (value.Shots, value.WildShare, value.Scatter); }
    /// <summary>Told where each swipe will end, before the finger goes down.</summary>
    public Signal<Vector3> Aiming = new();

    protected override void Started()
    {
        subscriptions.Add(SCEventTypes.BallReadyToLaunch, OnBallReady);
        subscriptions.Add(SCEventTypes.BallLaunched, OnBallGone);
        subscriptions.Add(SCEventTypes.SequenceEnd, OnBallGone);
        Run(Play());
        Run(new MinigameFinger(this).Play());
    }

    protected override void Destroyed() => subscriptions.Clear();

    void OnBallReady()
    {
        isAwaited = !SequenceMNG.Instance.Autoplay;
        refusals = 0;
    }

    void OnBallGone() => isAwaited = false;

    /// <summary>A swipe that is refused is followed by another.</summary>
    IEnumerator<Wait> Play()
    {
        while (true)
        {
            while (!isAwaited || !IsEnabled) yield return Wait.NextFrame;
            yield return Wait.RealSeconds(ThinkSeconds);
            if (!isAwaited) continue;
            var target = refusals < MostRefusals ? ChooseTarget() : IntoZone();
            Aiming.Raise(target);
            var way = WayTo(target, Dice.Between(-WidestBulge, WidestBulge));
            foreach (var _ in Finger.Along(way, SwipeSeconds, FingerId)) yield return Wait.NextFrame;
            if (isAwaited) refusals++;
        }
    }

    Vector3 ChooseTarget()
    {
        var ball = BallController.Instance;
        if (ball.ForceSwipeTarget is { } forced) return forced;
        if (Dice.Fraction() < WildShare)
            return ball.CurrentBallPositionXZ() + new Vector3(Stray(WildReach), 0, Stray(WildReach) + WildReach / 2);

        var point = ball.ActionPointOfShooter;
        var goal = AIManager.Instance.GoalCenterReference.Position;
        if (point is null || point.AutoplayShootPoint.Position.Z >= goal.Z) return Shot(goal, point);
        return Pass(point, ball.ShootingAgent!);
    }

    /// <summary>The zone may have turned away from the author's aim, towards the only team-mate in reach.</summary>
    static Vector3 IntoZone()
    {
        var ball = BallController.Instance;
        var zone = ball.ShootZone;
        return ball.ForceSwipeTarget ?? ball.CurrentBallPositionXZ() + zone.Object.Forward * (zone.MinDist + zone.MaxDist) / 2;
    }

    Vector3 Shot(Vector3 goal, ActionPoint? from)
    {
        var ball = BallController.Instance.CurrentBallPositionXZ();
        var habit = refusals == 0 ? Shots : ShotHabit.Corner;
        var place = habit switch
        {
            ShotHabit.Corner => OpenCorner(ball, goal, InCorner) + Vector3.UnitX * Stray(Scatter),
            ShotHabit.Edge => OpenCorner(ball, goal, AtEdge) + Vector3.UnitX * Stray(Scatter),
            ShotHabit.Anywhere => goal + Vector3.UnitX * Stray(AtPost),
            _ => goal + Vector3.UnitX * MathF.CopySign(Dice.Between(NearPost, AtPost), Stray(1)),
        };
        if (habit == ShotHabit.Rolled) return place + (ball - place).Unit() * Dice.Between(ShortestRoll, LongestRoll);
        var lowest = from is { ShootType: ActionPoint.ShotType.FREEKICK } ? OverTheWall : habit == ShotHabit.Edge ? RatherHigh : LowestShot;
        return place + Vector3.UnitY * Dice.Between(lowest, HighestShot);
    }

    /// <summary>The one that the goalkeeper has left more open. Of the defenders only a wall stops a shot.</summary>
    Vector3 OpenCorner(Vector3 ball, Vector3 goal, float aside)
    {
        var keeper = AIManager.Instance.EnemyGoalkeeper?.Object.Position ?? goal;
        Vector3[] corners = [goal - Vector3.UnitX * aside, goal + Vector3.UnitX * aside];
        return corners.MaxBy(corner => Vector3.Distance(keeper, KMath.GetClosestPointFromLine(ball, corner, keeper)) + Stray(Scatter));
    }

    Vector3 Pass(ActionPoint from, Agent passer)
    {
        var aim = from.AutoplayShootPoint.Position;
        var mate = Receiver(from, passer)?.Object.Position ?? aim;
        var habit = refusals == 0 ? Habit : PassHabit.Meant;
        return habit switch
        {
            PassHabit.Body => mate with { Y = ShirtHeight },
            PassHabit.Feet => Around(mate),
            PassHabit.Space => Around(mate + IntoSpace * WayOn(mate)),
            PassHabit.Astray => aim with { Y = 0 } + Turned(Dice.Between(NearestAstray, FarthestAstray), Dice.Between(0, 360)),
            PassHabit.Anybody when MatesInReach(passer) is [_, ..] mates => Dice.Pick(mates) with { Y = ShirtHeight },
            PassHabit.Opponent => OpponentNear(aim),
            // An aim above the grass means the team-mate himself.
            _ => aim.Y > 0 ? mate with { Y = aim.Y } : Around(aim),
        };
    }

    static Vector3 Turned(float length, float degrees) => Vector3.Transform(Vector3.UnitZ * length, Turn.Degrees(0, degrees, 0));

    /// <summary>Where those stand to whom a swipe would be accepted.</summary>
    public static List<Vector3> MatesInReach(Agent passer) =>
    [
        .. AIManager.Instance.AttackAgents.Where(mate => mate != passer).Select(mate => mate.Object.Position)
            .Where(place => BallController.Instance.ShootZone.FaultOf(place) is null),
    ];

    /// <summary>The one whom the camera shows, or else the one nearest to the aim.</summary>
    static Agent? Receiver(ActionPoint from, Agent passer) =>
        from.MustBeVisibleAgents.Find(agent => agent != passer)
        ?? AIManager.Instance.AttackAgents
            .Where(agent => agent != passer)
            .MinBy(agent => Vector3.Distance(agent.Object.Position, from.AutoplayShootPoint.Position));

    static Vector3 OpponentNear(Vector3 aim) => AIManager.Instance.DefenseAgents
        .Where(agent => !agent.Wall)
        .Select(agent => agent.Object.Position with { Y = 0 })
        .Where(place => BallController.Instance.ShootZone.FaultOf(place) is null)
        .DefaultIfEmpty(aim with { Y = 0 })
        .MinBy(place => Vector3.Distance(place, aim));

    /// <summary>Between straight up the pitch and straight at the goal.</summary>
    static Vector3 WayOn(Vector3 place) => (Vector3.UnitZ + (AIManager.Instance.GoalCenterReference.Position - place).Unit()).Unit();

    Vector3 Around(Vector3 place) => place with { Y = 0 } + new Vector3(Stray(Scatter), 0, Stray(Scatter));

    static float Stray(float most) => Dice.Between(-most, most);

    /// <summary>
    /// The finger's way on the screen from the ball to a point of the world. A bulge is the share of the way by which it strays to the
    /// right.
    /// </summary>
    public static Vector2[] WayTo(Vector3 target, float bulge)
    {
        var camera = ZVCamera.Instance.Camera;
        var from = camera.ToScreen(BallController.Instance.CurrentBallPosition());
        var to = camera.ToScreen(target);
        var aside = new Vector2(from.Y - to.Y, to.X - from.X) * bulge;
        var parts = Enumerable.Range(0, PointsOfSwipe + 1).Select(i => i / (float)PointsOfSwipe);
        return [.. parts.Select(part => Vector2.Lerp(from, to, part) + aside * MathF.Sin(part * MathF.PI))];
    }
}
