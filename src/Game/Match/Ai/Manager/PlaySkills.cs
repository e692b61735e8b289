namespace Game.Match.Ai;

/// <summary>Gives the footballers of a play their skills: the user's footballer his own, and all others those of their team.</summary>
static class PlaySkills
{
    /// <summary>The skills of everybody in a play without the user.</summary>
    const float AutoplaySkill = 0.75f;

    public static void Give(SequenceMNG sequence, int playerTeamPower, int enemyTeamPower, SCPlayerSkills playerSkills)
    {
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
}
