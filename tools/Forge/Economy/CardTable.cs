namespace Forge.Economy;

/// <summary>The cards. A skill is written as its value and its growth: "4+1" grows by 1 a level, "10*0.25" by a quarter.</summary>
static class CardTable
{
    /// <summary>Columns of the database, and what authors call them.</summary>
    static readonly (string Column, string Name)[] skills =
        [("power", "power"), ("freeKicks", "free kicks"), ("technique", "technique"), ("speed", "speed"), ("strength", "fight"),
            ("salary", "salary"), ("goals", "goals"), ("assist", "assists"), ("sponsor", "sponsors")];

    public static void Write(Database database)
    {
        // A growth of exactly 0 must read back as "0": it says that the other kind of growth holds.
        var columns = string.Concat(skills.Select(skill => skill.Column)
            .Select(name => $", {name} INTEGER NOT NULL, {name}Additive NUMERIC NOT NULL, {name}Multiplicative NUMERIC NOT NULL"));
        database.Execute($"CREATE TABLE CARD (id INTEGER PRIMARY KEY AUTOINCREMENT, itemId TEXT NOT NULL UNIQUE, tactic TEXT NOT NULL, "
            + $"maxLevel INTEGER NOT NULL, unlockLevel INTEGER NOT NULL, cardUpgradeInfoId INTEGER NOT NULL{columns})");

        var names = new HashSet<string>();
        foreach (var row in EconomyTable.Read("cards"))
        {
            if (!names.Add(row["card"])) throw new ContentException($"{row.File}:{row.Line}: {row["card"]} is there twice");
            var values = skills.SelectMany(skill => Skill(row, skill.Name)).Select(number => number.ToString(CultureInfo.InvariantCulture));
            database.Change($"INSERT INTO CARD VALUES (NULL, $id, $tactic, $highest, $unlock, $upgrades, {string.Join(", ", values)})",
                ("id", row["card"]), ("tactic", row["strengthens"]), ("highest", row.Whole("highest level")),
                    ("unlock", row.Whole("from level")),
                ("upgrades", UpgradeTables.KeyOf(row.Member<CardTypes>("type"), row.Member<CardRarity>("rarity"))));
        }
    }

    /// <summary>Value, growth by addition, growth by multiplication.</summary>
    static decimal[] Skill(EconomyTable.Row row, string column)
    {
        var text = row[column];
        if (text == "") return [0, 0, 0];
        var sign = text.IndexOfAny(['+', '*']);
        if (sign < 0 || !int.TryParse(text[..sign], out var value)
            || !decimal.TryParse(text[(sign + 1)..], CultureInfo.InvariantCulture, out var growth))
            throw row.Fault(column);
        return text[sign] == '+' ? [value, growth, 0] : [value, 0, growth];
    }
}
