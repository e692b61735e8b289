namespace BackEnd;

/// <summary>What the club pays, in coins.</summary>
// These names are the save format: careers of old versions are read by them.
sealed record Contract(int BaseSalary = 40, int CurrentSalary = 40, int CurrentGoalBonus = 25, int CurrentAssistsBonus = 0);
