namespace Game.Economy;

/// <summary>What a card can add to: the player's skills, and the coins that his agent gets for him.</summary>
public enum CardSkills { Power, FreeKicks, Technique, Speed, Fight, SalaryBonus, GoalBonus, AssistBonus, SponsorBonus }
