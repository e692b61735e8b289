namespace Game.Presentation;

/// <summary>The mood on the stands. People sit and sway, rise at a chance, leap at a goal and hold their heads at a miss.</summary>
public sealed class Crowd : Component, ISingle
{
    public enum Mood { Calm, Hopeful, Jubilant, Dismayed }

    /// <summary>Real seconds that a mood lasts. Hope lasts until the chance is over.</summary>
    const float JubilantSeconds = 11, DismayedSeconds = 2.2f, RelievedSeconds = 2.5f;
    /// <summary>Real seconds until all have joined in, and until the last has stopped.</summary>
    const float JoinSeconds = 0.55f, SettleSeconds = 1.8f;
    /// <summary>A ball nearer to the goal than this many metres brings people to their feet.</summary>
    const float ChanceDistance = 30;
    const float SeatShade = 0.42f;

    readonly Subscriptions subscriptions = new();
    float calmAt, standing, leaping, dismayed;

    public Material People { get; set; } = null!;
    /// <summary>Seats, the ribbon of light and confetti take the colours that the people wear.</summary>
    public Material Seats { get; set; } = null!;
    public Material Ribbon { get; set; } = null!;
    public Particles[] Confetti { get; set; } = [];
    public Mood Now { get; private set; }

    static bool IsRivalAttacking => SequenceMNG.InstanceOrNone is { Autoplay: true };
    static bool IsRivalAtHome => MatchINFO.Encuentro is not null && !MatchINFO.IsPlayerLocal;

    protected override void Enabled()
    {
        subscriptions.Add(SCEventTypes.BallReadyToLaunch, WatchBall);
        subscriptions.Add(SCEventTypes.BallLaunched, WatchBall);
        subscriptions.Add(SCEventTypes.BallGoal, OnGoal);
        subscriptions.Add(SCEventTypes.BallOut, OnMiss);
        subscriptions.Add(SCEventTypes.BallCollidedPost, OnMiss);
        subscriptions.Add(SCEventTypes.GoalkeeperCatch, OnMiss);
        subscriptions.Add(SCEventTypes.BallLost, OnMiss);
        subscriptions.Add(SCEventTypes.Offside, OnMiss);
        subscriptions.Add(SCEventTypes.PlaySequenceFailed, OnMiss);
        subscriptions.Add(SCEventTypes.SequenceLoaded, Settle);
        subscriptions.Add(SCEventTypes.LaunchRetry, Settle);
    }

    protected override void Disabled() => subscriptions.Clear();

    public void Settle() => Feel(Mood.Calm, float.PositiveInfinity);
    public void Rise() => Feel(Mood.Hopeful, float.PositiveInfinity);

    /// <summary>The rival's goal gets no confetti, and cheers only in his own stadium.</summary>
    void OnGoal()
    {
        if (!IsRivalAttacking) Celebrate();
        else if (IsRivalAtHome) Feel(Mood.Jubilant, JubilantSeconds);
        else Groan();
    }

    /// <summary>When a visiting rival misses, people leap up with relief.</summary>
    void OnMiss()
    {
        if (IsRivalAttacking && !IsRivalAtHome) Feel(Mood.Jubilant, RelievedSeconds);
        else Groan();
    }

    public void Celebrate()
    {
        Feel(Mood.Jubilant, JubilantSeconds);
        SKColor[] colors = [People.Color("_ColorA"), People.Color("_ColorB"), SKColors.White, SKColors.Gold];
        foreach (var cannon in Confetti)
        {
            cannon.Colors = colors;
            cannon.Play();
        }
    }

    /// <summary>Nothing spoils a goal: the ball may still hit a post or roll out after it.</summary>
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
        People.Set("_Mood", new Vector3(standing, leaping, dismayed));
        Ribbon.Set("_Party", leaping);
        Ribbon.Set("_ColorA", People.Vector("_ColorA"));
        Ribbon.Set("_ColorB", People.Vector("_ColorB"));
        Seats.Set("_Color", Vector4.Lerp(new(0.2f, 0.22f, 0.36f, 1), People.Vector("_ColorA"), SeatShade));
    }

    /// <summary>The share of people who do a thing. It runs on real time: they rise while time stands still for the swipe.</summary>
    static float Follow(float share, bool isWanted) =>
        Math.Clamp(share + Clock.RealFrame / (isWanted ? JoinSeconds : -SettleSeconds), 0, 1);
}
