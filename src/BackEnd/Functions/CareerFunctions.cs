using System.Text.Json;

namespace BackEnd;

/// <summary>Experience, relationships, sponsors, contract, profile and tutorial.</summary>
sealed class CareerFunctions : AccountFunctions
{
    /// <summary>More than anything in the game gives at once.</summary>
    const int MostExperience = 100_000;
    /// <summary>A shared newspaper pays a third of the salary, but at least so many coins, as its button in the game says.</summary>
    const int LeastForNewspaper = 50, NewspapersInSalary = 3;

    Career Career => Account.Career;

    /// <summary>Adds the experience of a match, an upgraded card or an achievement. A negative amount is taken away.</summary>
    public object GrantExperience(int Amount)
    {
        if (Math.Abs((long)Amount) > MostExperience) throw Refusal.WrongArguments($"{Amount} points of experience at once");
        Account.Collection.OwedExperience.Remove(Amount);
        Career.Gain(Amount);
        return Done;
    }

    /// <summary>One relationship, or several with lists as texts.</summary>
    public object UpdateRelationship(string op, string relation = "", float amount = 0, string relations = "", string amounts = "")
    {
        foreach (var (name, value) in Changes.Read(relation, amount, relations, amounts))
            Account.Relations.Change(name, value, Changes.IsSet(op));
        return Done;
    }

    public object UpdateSponsors(int amount)
    {
        if (amount is not (1 or -1)) throw Refusal.WrongArguments("sponsors come and go one by one");
        Career.ChangeSponsors(amount);
        return Done;
    }

    public object UpdateSponsorsExtraData(string parameter, int amount)
    {
        switch (parameter)
        {
            case "LastMatchSponsorsCheck": Career.LastMatchSponsorsCheck = amount; break;
            case "LastMatchTeamChangeCheck": Career.LastMatchTeamChangeCheck = amount; break;
            default: throw Refusal.WrongArguments($"there is no value '{parameter}' of sponsors");
        }
        return Done;
    }

    public object UpdateContract(int baseSalary, int currentSalary, int currentGoalBonus, int currentAssistsBonus)
    {
        if (new[] { baseSalary, currentSalary, currentGoalBonus, currentAssistsBonus }.Min() < 0)
            throw Refusal.WrongArguments("a contract does not cost the player anything");
        Career.Contract = new(baseSalary, currentSalary, currentGoalBonus, currentAssistsBonus);
        return Done;
    }

    public object SetProfileData(string Name, int Age, int TeamID, bool ConvocadoSeleccion, int CompetitionID, int TShirtNumber,
        int NationID)
    {
        Career.Profile = new(Name, Age, TeamID, ConvocadoSeleccion, CompetitionID, TShirtNumber, NationID);
        return Done;
    }

    /// <summary>Values of the game that no rule of the account needs.</summary>
    public object SetUserData(Dictionary<string, string?> Data)
    {
        foreach (var (key, value) in Data) Account.UserData[key] = value ?? throw Refusal.WrongArguments($"'{key}' is empty");
        return Done;
    }

    public object GetProfileData() =>
        new { Result = 200, ProfileData = Career.Profile ?? throw Refusal.NotFound("career on this account") };

    /// <summary>The hair and beard with which he begins are his, and cost nothing when he comes back to them.</summary>
    public object SetUserAppearance(string Appearance)
    {
        using var look = JsonDocument.Parse(Appearance);
        if (!Career.TutorialIsOver && look.RootElement.ValueKind == JsonValueKind.Object)
            Account.Looks.UnionWith(look.RootElement.EnumerateObject().Where(part => part.Name is "hairStyle" or "facialHairStyle")
                .Select(part => $"{part.Value}").Where(Catalog.Looks.ContainsKey));
        Career.Appearance = Appearance;
        return Done;
    }

    public object FinishTutorial()
    {
        Career.TutorialIsOver = true;
        return Done;
    }

    public object IsTutorialCompleted() => new { Result = Career.TutorialIsOver ? 1 : 0 };

    internal static int RewardForNewspaper(int salary) => Math.Max(LeastForNewspaper, salary / NewspapersInSalary);

    /// <summary>The player has shown his friends a result.</summary>
    public object FacebookShareReward(string Name)
    {
        Account.Wallet.Change(Name switch
        {
            "Newspaper" => RewardForNewspaper(Career.Contract.CurrentSalary),
            "EndCompetition" => TitleData.Whole("FACEBOOK_SHARE_REWARD"),
            _ => throw Refusal.WrongArguments($"there is no reward for sharing '{Name}'"),
        });
        return Done;
    }
}
