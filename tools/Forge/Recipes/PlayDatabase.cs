using Forge.Plays;

namespace Forge.Recipes;

/// <summary>Makes the database that the match takes its plays from.</summary>
sealed class PlayDatabase : Recipe
{
    public override IEnumerable<string> Sources => ["content/plays", "tools/Forge/Plays", "tools/Forge/Recipes/PlayDatabase.cs"];

    public override void Make()
    {
        var file = Content.PathOfMade(SequenceDB.DATABASE_FILE);
        var fresh = file + ".new";
        Storage.Delete(fresh);
        using (var database = Database.OpenToWrite(fresh))
        {
            // Difficulties are compared as numbers: as texts 10 would come before 2.
            database.Execute("""
                create table Sequences (Name text primary key, Data text not null, Type text not null, Difficulty integer not null);
                create table Autoplay (Name text primary key, Data text not null, Type text not null);
                create table Training (Name text primary key, Data text not null, Type text not null);
                begin;
                """);
            var names = new HashSet<(string, string)>();
            foreach (var plan in PlayReader.ReadAll())
            {
                if (!names.Add((plan.Table, plan.Name))) throw plan.Text.Fault($"a play '{plan.Name}' is there already");
                Insert(database, plan);
            }
            database.Execute("commit");
        }
        Storage.Replace(fresh, file);
    }

    static void Insert(Database database, PlayPlan plan)
    {
        var fault = PlayRules.Faults(plan).FirstOrDefault();
        if (fault is not null) throw fault;
        (string, object) name = ("name", plan.Name), type = ("type", plan.Type), difficulty = ("difficulty", plan.Difficulty);
        (string, object) data = ("data", new PlayWriter(plan).Write().ToJsonString());
        if (plan.Table == SequenceDB.SEQUENCES_TABLE_NAME)
            database.Change("insert into Sequences values ($name, $data, $type, $difficulty)", name, data, type, difficulty);
        else database.Change($"insert into {plan.Table} values ($name, $data, $type)", name, data, type);
    }
}
