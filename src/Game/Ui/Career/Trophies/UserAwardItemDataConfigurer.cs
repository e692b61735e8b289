/*
 * Writes year, competition, team and country into four labels, one setter for each; they are
 * independent, so a setter that is not called leaves its label's former text standing.
 */
namespace Game.Ui.Career;

/// <summary>One season in which a trophy was won.</summary>
public sealed class UserAwardItemDataConfigurer : Component
{
    [Child("Label_Year")] readonly Label year = null!;
    [Child("Label_Competition")] readonly Label competition = null!;
    [Child("Label_Team")] readonly Label team = null!;
    [Child("Label_Country")] readonly Label country = null!;

    public void SetYear(int number) => year.Text = $"{number}";
    public void SetCompetition(string competitionName) => competition.Text = competitionName;
    public void SetTeam(string name) => team.Text = name;
    public void SetNation(string name) => country.Text = name;
}
