using Forge.Economy;

namespace Forge.Recipes;

/// <summary>Makes the database of cards and boxes from the tables in content/economy.</summary>
sealed class CardsAndBoxes : Recipe
{
    public override IEnumerable<string> Sources =>
        ["content/economy/cards.csv", "content/economy/upgrades.csv", "content/economy/boxes.csv", "tools/Forge/Economy",
            "tools/Forge/Recipes/CardsAndBoxes.cs"];

    public override void Make()
    {
        var file = Content.PathOfMade("Database.db");
        var fresh = file + ".new";
        Storage.Delete(fresh);
        using (var database = Database.OpenToWrite(fresh))
        {
            database.Execute("BEGIN");
            UpgradeTables.Write(database);
            CardTable.Write(database);
            BoxTable.Write(database);
            database.Execute("COMMIT");
        }
        Storage.Replace(fresh, file);
    }
}
