namespace Game.Presentation;

/// <summary>
/// The mood on the stands. People sit and sway, rise at a chance, leap at a goal and hold their heads at a miss. When the visitors
/// attack, their fans have the end behind the goal, and the rest of the ground feels the opposite.
/// </summary>
public sealed class Crowd : Component, ISingle
{
    public enum Mood { Calm, Hopeful, Jubilant, Dismayed }

    /// <summary>Real seconds that a mood lasts. Hope lasts until the chance is over.</summary>
    const float JubilantSeconds = 11, DismayedSeconds = 2.2f;
    /// <summary>Real seconds until all have joined in, and until the last has stopped.</summary>
    const float JoinSeconds = 0.55f, SettleSeconds = 1.8f;
    /// <summary>A ball nearer to the goal than this many metres brings people to their feet.</summary>
    const float ChanceDistance = 30;
    const float SeatShade = 0.42f;

    readonly Subscriptions subscriptions = new();
    /// <summary>The visitors' two colours, while the mood is theirs.</summary>
    (SKColor First, SKColor Second)? visitors;
    float calmAt, standing, leaping, dismayed;

    public Material People { get; set; } = null!;
    /// <summary>Seats, the ribbon of light and confetti take the colours that the people wear.</summary>
    public Material Seats { get; set; } = null!;
    public Material Ribbon { get; set; } = null!;
    public Particles[] Confetti { get; set; } = [];
    /// <summary>The mood of the fans whose side attacks. In a cut scene those are the player's.</summary>
    public Mood Now { get; private set; }

    static bool IsRivalAttacking => SequenceMNG.InstanceOrNone is { Autoplay: true };
    /// <summary>A play that is watched online shows the rival in the place of the player.</summary>
    static bool IsPlayerAway =>
        MatchINFO.Encuentro is not null && MatchINFO.IsPlayerAtHome == OnlineMatchMNG.InstanceOrNone is { SimulatingSequence: true };

    protected override void Enabled()
    {
        subscriptions.Add(SCEventTypes.BallReadyToLaunch, WatchBall);
        subscriptions.Add(SCEventTypes.BallLaunched, WatchBall);
        subscriptions.Add(SCEventTypes.BallGoal, OnGoal);
        subscriptions.Add(SCEventTypes.BallOut, Groan);
        subscriptions.Add(SCEventTypes.BallCollidedPost, Groan);
        subscriptions.Add(SCEventTypes.GoalkeeperCatch, Groan);
        subscriptions.Add(SCEventTypes.BallLost, Groan);
        subscriptions.Add(SCEventTypes.Offside, Groan);
        subscriptions.Add(SCEventTypes.PlaySequenceFailed, Groan);
        subscriptions.Add(SCEventTypes.SequenceLoaded, OnPlayLoaded);
        subscriptions.Add(SCEventTypes.LaunchRetry, Settle);
    }

    protected override void Disabled()
    {
        subscriptions.Clear();
        SeatVisitors(null);
    }

    public void Settle() => Feel(Mood.Calm, float.PositiveInfinity);
    public void Rise() => Feel(Mood.Hopeful, float.PositiveInfinity);

    void OnPlayLoaded()
    {
        SideWith(IsRivalAttacking);
        // Who skips a celebration would find its confetti in his next chance.
        foreach (var cannon in Confetti)
        {
            cannon.Stop();
            cannon.Clear();
        }
        Settle();
    }

    /// <summary>Says whose fans the following moods belong to: the rival's or the player's.</summary>
    public void SideWith(bool isRival)
    {
        if (isRival == IsPlayerAway || MaterialsMNG.InstanceOrNone is not { } kits) SeatVisitors(null);
        else if (isRival) SeatVisitors(((SKColor)kits.EnemyTShirt1Color, (SKColor)kits.EnemyTShirt2Color));
        else SeatVisitors(((SKColor)kits.FriendTShirt1Color, (SKColor)kits.FriendTShirt2Color));
    }

    void SeatVisitors((SKColor First, SKColor Second)? colors)
    {
        // What the home fans still feel belonged to the other side until now.
        if (colors is null != visitors is null) (leaping, dismayed) = (dismayed, leaping);
        visitors = colors;
        Material.Globals.Set("_VisitorsA", colors?.First ?? SKColors.Transparent);
        Material.Globals.Set("_VisitorsB", colors?.Second ?? SKColors.Transparent);
    }

    /// <summary>The rival's goal gets no confetti.</summary>
    void OnGoal()
    {
        if (IsRivalAttacking) Feel(Mood.Jubilant, JubilantSeconds);
        else Celebrate();
    }

    public void Celebrate()
    {
        Feel(Mood.Jubilant, JubilantSeconds);
        var (first, second) = visitors ?? (People.Color("_ColorA"), People.Color("_ColorB"));
        SKColor[] colors = [first, second, SKColors.White, SKColors.Gold];
        foreach (var cannon in Confetti)
        {
            cannon.Colors = colors;
            cannon.Play();
        }
    }

    /// <summary>Lets the crowd groan, unless it is cheering: after a goal the ball may still hit a post or roll out.</summary>
    public void Groan()
    {
        if (Now != Mood.Jubilant) Feel(Mood.Dismayed, DismayedSeconds);
    }

    void WatchBall()
    {
        var goal = AIManager.Instance.GoalCenterReference.Position;
        if (Vector3.Distance(BallController.Instance.Ball.Object.Position, goal) < ChanceDistance) Rise();
    }

    void Feel(Mood mood, float seconds)
    {
        Now = mood;
        calmAt = Clock.Real + seconds;
    }

    protected override void Frame()
    {
        if (Clock.Real >= calmAt) Settle();
        standing = Follow(standing, Now != Mood.Calm);
        leaping = Follow(leaping, Now == Mood.Jubilant);
        dismayed = Follow(dismayed, Now == Mood.Dismayed);
        var mood = new Vector3(standing, leaping, dismayed);
        var atHome = visitors is null ? mood : new(standing, dismayed, leaping);
        People.Set("_Mood", atHome);
        People.Set("_VisitorsMood", mood);
        Ribbon.Set("_Party", visitors is null ? leaping : 0);
        Ribbon.Set("_ColorA", People.Vector("_ColorA"));
        Ribbon.Set("_ColorB", People.Vector("_ColorB"));
        Seats.Set("_Color", Vector4.Lerp(new(0.2f, 0.22f, 0.36f, 1), People.Vector("_ColorA"), SeatShade));
    }

    /// <summary>
    /// Moves the share of people who have joined in. It runs on real time, so they rise while time stands still for a swipe.
    /// </summary>
    static float Follow(float share, bool isWanted) =>
        Math.Clamp(share + Clock.RealFrame / (isWanted ? JoinSeconds : -SettleSeconds), 0, 1);
}
