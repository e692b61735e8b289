namespace Game.Ui.Career;

/// <summary>One season in which a trophy was won.</summary>
public sealed class UserAwardItemDataConfigurer : Component
{
    [Child("Label_Year")] readonly Label year = null!;
    [Child("Label_Competition")] readonly Label competition = null!;
    [Child("Label_Team")] readonly Label team = null!;
    [Child("Label_Country")] readonly Label country = null!;

    public void Show(TrophyShelf.Win win) =>
        (year.Text, competition.Text, team.Text, country.Text) = ($"{win.Year}", win.Competition, win.Team, win.Nation);
}
