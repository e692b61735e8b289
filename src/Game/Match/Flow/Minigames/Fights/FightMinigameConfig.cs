namespace Game.Match.Flow;

/// <summary>Where two footballers stood when their fight began. A retry puts them there again.</summary>
public sealed record FightMinigameConfig(Vector3 AttackerAgentPos, Vector3 DefenderAgentPos);
