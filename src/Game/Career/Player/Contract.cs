namespace Game.Career.Player;

/// <summary>What the club pays, in coins a match.</summary>
[StandIn]
public sealed class Contract
{
    public int BaseSalary { get; set; } = 40;
    public int CurrentSalary { get; set; } = 40;
    public int CurrentGoalsBonus { get; set; } = 25;
    public int CurrentAssistsBonus { get; set; }
    public float MaxSalaryMultiplier { get; set; } = 1;
}
