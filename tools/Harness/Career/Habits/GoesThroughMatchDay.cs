namespace Game.Testing;

/// <summary>From the table before a match to the newspaper after it. In the match he only ends the breaks.</summary>
sealed class GoesThroughMatchDay : Habit
{
    /// <summary>A favour that he has done on his way to the match may have cost him the energy for it.</summary>
    static bool IsTooTired => PlayerMNG.Instance.getEnergyPieces() < ZVValues.ENERGY_CONSUMPTION_PER_MATCH;

    public override bool Act(Person person) => (IsTooTired && person.TryTap("Panel_PreMatch/Button_Back")) || person.TryTap(
        "Container_Activate/Button_Play", "Container_Pre_Clasification/Button_Continue", "Container_ScoreIntro/Button_Continue",
        "Container_Post_Clasification/Button_Continue", "Container_Post_Level/Button_Continue",
        "Container_Post_Earnings/Button_Continue", "Container_Post_Newspaper/Button_Continue");
}
