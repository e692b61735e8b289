namespace Game.Match.Ai;

/// <summary>What concerns a whole team: skills, the pitch, offside, joy, and switching all on and off.</summary>
public sealed partial class AIManager
{
    const float OFFSIDE_DISTANCE = 0.25f;
    /// <summary>The skills of everybody in a play without the user.</summary>
    const float AutoplaySkill = 0.75f;
    /// <summary>The scorer, and those who run after him.</summary>
    const int MostWhoCelebrate = 4;

    public float FieldBoundsMinX { get; private set; }
    public float FieldBoundsMaxX { get; private set; }
    public float FieldBoundsMinZ { get; private set; }
    public float FieldBoundsMaxZ { get; private set; }

    public void SetUpFieldBounds()
    {
        var pitch = Scenes.Root.All<AgentLimit>().First();
        var middle = pitch.Object.Position;
        var limit = pitch.Limit;
        FieldBoundsMinX = middle.X + limit.X;
        FieldBoundsMinZ = middle.Z + limit.Y;
        FieldBoundsMaxX = FieldBoundsMinX + limit.Width;
        FieldBoundsMaxZ = FieldBoundsMinZ + limit.Height;
    }

    public bool IsPointInsideField(Vector3 position) =>
        position.X >= FieldBoundsMinX && position.X <= FieldBoundsMaxX && position.Z >= FieldBoundsMinZ && position.Z <= FieldBoundsMaxZ;

    public void ConfigureAgentsStats(int playerTeamPower, int enemyTeamPower, SCPlayerSkills playerSkills)
    {
        var sequence = SequenceMNG.Instance;
        var isAutoplay = sequence.Autoplay && !VuruduCore.IsSCEditorLauncher;
        foreach (var agent in sequence.AttackAgents.Concat(sequence.DefenseAgents).Select(footballer => footballer.Get<Agent>()))
        {
            if (isAutoplay) SetAll(agent.Stats, AutoplaySkill);
            else if (agent.Object == sequence.PlayerAgent) GiveUsersSkills(agent.Stats, playerSkills);
            else agent.Stats.InitBaseStats(agent.IsAttacker ? playerTeamPower : enemyTeamPower);
        }
    }

    static void GiveUsersSkills(AgentStats stats, SCPlayerSkills skills)
    {
        if (VuruduCore.IsTutorialMatch && !VuruduCore.IsSCEditorLauncher) SetAll(stats, 1);
        else stats.InitBaseStats(skills.Shoot, skills.Effect, skills.Freekicks, skills.Anticipation, skills.Speed);
    }

    static void SetAll(AgentStats stats, float skill) => stats.InitBaseStats(skill, skill, skill, skill, skill);

    /// <summary>At each moment to which a retry can return. The goalkeeper does not count.</summary>
    public void CheckOffside()
    {
        if (DefenseAgents.Length == 0) return;
        var last = DefenseAgents.Max(defender => defender.Object.Position.Z);
        var ball = BallController.Instance.CurrentBallPosition().Z;
        foreach (var attacker in AttackAgents)
        {
            var z = attacker.Object.Position.Z;
            attacker.IsInOffside = z > 0 && z > ball && z - last > OFFSIDE_DISTANCE;
        }
    }

    /// <summary>The scorer runs to the corner flag on his side, and those near him follow.</summary>
    public void Celebration()
    {
        if (m_autoplaySkip) return;
        TimeScaleHelper.Instance.EnableTimeInstantly();
        if (LastAgentWithBall is not { } scorer || Scenes.NamedOrNone("CelebrationReferences") is not { } references) return;
        var side = scorer.Object.Position.X > 0 ? "Der" : "Izq";
        var places = references.Children.Where(place => place.Name.Contains(side)).ToList();
        if (places.Count == 0) return;
        var target = Dice.Pick(places).Position;
        var nearest = AttackAgents.OrderBy(agent => SquaredDistance(agent, scorer.Object.Position));
        foreach (var attacker in nearest.Take(MostWhoCelebrate)) attacker.Celebrate(target);
    }

    // ---- all at once ----

    public void StopAllBehaviourTrees()
    {
        foreach (var agent in Everybody) agent.BehaviourTree.IsEnabled = false;
    }

    public void EnableAllBehaviourTrees()
    {
        foreach (var agent in Everybody) agent.BehaviourTree.IsEnabled = true;
    }

    public void DisableAllAgents()
    {
        foreach (var agent in Everybody) agent.IsEnabled = false;
    }

    public void SetAgentsRewinding()
    {
        foreach (var agent in Everybody) agent.SetAgentState(Agent.AgentStatus.REWINDING);
    }

    public void StopWall()
    {
        foreach (var agent in DefenseAgents) if (agent.Wall) agent.WallShooting = true;
    }

    public void StopAI()
    {
        Debugger.Log(LogTag, "StopAI()");
        IsReady = false;
    }

    public void OnAutoplaySkip() => m_autoplaySkip = true;

    /// <summary>
    /// Only team-mates in the zone can be swiped to. Where nobody may pass, one who stands before the goal must not catch the shot.
    /// </summary>
    public void UpdateInteractionPlanes()
    {
        var ball = BallController.Instance;
        foreach (var attacker in AttackAgents)
        {
            var isInReach = ball.AllowPass && ball.ShootZone.CheckPoint(attacker.Object.Position) != 0;
            if (!isInReach) attacker.EnableInteractionPlane(false);
            else if (attacker != AgentWithBall) attacker.EnableInteractionPlane(true);
        }
    }

    // ---- bodies that no camera sees ----

    int m_AgentsOffCameraAnimation;

    /// <summary>The camera shows more of the pitch after a shot than after a pass, so footballers outside its view must be ready.</summary>
    public void AnimateOffCameraFor(ActionPoint kick)
    {
        if (kick.AllowShoot) EnableOffCameraAnimation();
        else DisableOffCameraAnimation();
    }

    public void EnableOffCameraAnimation()
    {
        foreach (var agent in Everybody)
            if (ShouldEnableOffCameraAnimation(agent))
            {
                if (!agent.IsAnimatedOffCamera) m_AgentsOffCameraAnimation++;
                agent.EnableOffCameraAnimation();
            }
    }

    public void DisableOffCameraAnimation()
    {
        m_AgentsOffCameraAnimation = 0;
        foreach (var agent in Everybody) agent.DisableOffCameraAnimation();
    }

    public bool ShouldEnableOffCameraAnimation(Agent a)
    {
        var sequence = SequenceMNG.Instance;
        var tuning = SCPublicParams.Instance;
        if (sequence.Autoplay) return false;
        if (a.Object == sequence.PlayerAgent) return true;
        return a.Object.Position.Z > BallController.Instance.Object.Position.Z - tuning.CAMERA_OFF_ANIMATION_ZMARGIN
            && m_AgentsOffCameraAnimation < tuning.MAX_AGENTS_CAMERA_OFF_ANIMATION_ANDROID;
    }

    // ---- rewind ----

    /// <summary>What a retry brings back.</summary>
    public readonly record struct AIManagerState(
        Agent? AgentWithBall, Agent? LastAgentWithBall, Agent? ChasingDefender, Agent? ChasingAttacker, Agent? CurrentlyTacklingAgent);

    AIManagerState m_savedState;

    public void OnSaveAIManagerState()
    {
        Debugger.Log(LogTag, "AIManager state saved.");
        m_savedState = new(AgentWithBall, LastAgentWithBall, ChasingDefender, ChasingAttacker, m_tacklingAgent);
        LogHolders();
    }

    /// <summary>Who went for the ball is decided anew.</summary>
    public void OnRestoreAIManagerState()
    {
        Debugger.Log(LogTag, "AIManager state restored...");
        ForgetPass();
        m_tacklingAgent = m_savedState.CurrentlyTacklingAgent;
        AgentWithBall = m_savedState.AgentWithBall;
        LastAgentWithBall = m_savedState.LastAgentWithBall;
        LogHolders();
    }

    void LogHolders()
    {
        if (AgentWithBall is not null) Debugger.Log(LogTag, $"...AgentWithBall -> {AgentWithBall.Object.Name}");
        if (LastAgentWithBall is not null) Debugger.Log(LogTag, $"...LastAgentWithBall -> {LastAgentWithBall.Object.Name}");
    }
}
