namespace Forge.Recipes;

/// <summary>Makes the database of clubs and countries from the world's tables.</summary>
sealed class TeamsDatabase : Recipe
{
    public override IEnumerable<string> Sources =>
        ["content/world/clubs.csv", "content/world/nations.csv", "src/Game/Career/Competitions/Teams/TeamsDB.cs"];

    public override void Make() => TeamsDB.CreateDBFromFiles();
}
