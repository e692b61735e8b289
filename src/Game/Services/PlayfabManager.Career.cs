namespace Game.Services;

/// <summary>Skills, relationships, sponsors, contract, profile and tutorial on the account.</summary>
partial class PlayfabManager
{
    /// <summary>Whether an amount is added to the stored value or replaces it.</summary>
    public enum OpType { ADD, SET }

    readonly RequestQueue m_skillRequestQueue = new("Enqueuing UpdateSkillData request...", "Calling enqueued request...");
    readonly RequestQueue m_relationsRequestQueue = new("Enqueuing UpdateRelationsData request...", "Calling enqueued request...");

    public void GetSkills(Action<ZVSkills> onSuccess, Action? onFailed = null) => Account.Call("GetSkills", null, onSuccess, onFailed);
    public void StartUnlockSkill(SCTypes.TrainingType type, bool withGems, Action<ZVSkills> onSuccess, Action? onFailed = null) =>
        Account.Confirm("StartUnlockSkill", new { Type = (int)type, WithGems = withGems }, onSuccess, onFailed);

    public void VideoUnlockSkill(SCTypes.TrainingType type, Action<ZVSkills> onSuccess, Action? onFailed = null) =>
        Account.Book("VideoUnlockSkill", new { Type = (int)type }, onSuccess, onFailed);

    /// <param name="gems">What the player was shown. His countdown may be behind the account's.</param>
    public void PayUnlockSkill(SCTypes.TrainingType type, int gems, Action<ZVSkills> onSuccess, Action? onFailed = null) =>
        Account.Confirm("PayUnlockSkill", new { Type = (int)type, Gems = gems }, onSuccess, onFailed, "PayUnlockTraining");

    public void IncreaseSkillByDrink(SCTypes.TrainingType type, Action<ZVSkills> onSuccess, Action? onFailed = null) =>
        Account.Confirm("IncreaseSkillByDrink", new { Type = (int)type }, onSuccess, onFailed);

    /// <summary>The account gains what the player has gained here. Read its numbers again after that, not before.</summary>
    public void GrantExperience(int amount, Action onGranted) => Account.Book("GrantExperience", new { Amount = amount }, onGranted);

    public void UpdateSkillData(string playfabSkillIdName, float amount, OpType op) =>
        Account.BookInTurn(m_skillRequestQueue, "UpdateSkill",
            new { skill = playfabSkillIdName, amount, op = Name(op) }, $"Updating... UpdateSkillData[{playfabSkillIdName}]",
            $"UpdateSkillData[{playfabSkillIdName}]");

    public void UpdateSkillData(string[] playfabSkillIdNames, float[] amounts, OpType op) =>
        Account.Book("UpdateSkill", new { skills = List(playfabSkillIdNames), amounts = List(amounts), op = Name(op) });

    public void UpdateRelationsData(string playfabRelationIdName, float amount, OpType op) =>
        Account.BookInTurn(m_relationsRequestQueue, "UpdateRelationship",
            new { relation = playfabRelationIdName, amount, op = Name(op) }, $"Updating... UpdateRelationsData[{playfabRelationIdName}]");

    /// <summary>
    /// Sets several relationships. It uses their queue, so that a change from his old club cannot land on a new club's values.
    /// </summary>
    public void UpdateRelationsData(string[] playfabRelationsIdNames, float[] amounts, OpType op) =>
        Account.BookInTurn(m_relationsRequestQueue, "UpdateRelationship",
            new { relations = List(playfabRelationsIdNames), amounts = List(amounts), op = Name(op) }, "Updating... UpdateRelationsData");

    static string Name(OpType op) => op == OpType.SET ? "set" : "add";

    /// <summary>The service reads lists as texts: ["60","50"].</summary>
    static string List<T>(T[] values) =>
        $"[{string.Join(',', values.Select(value => string.Create(System.Globalization.CultureInfo.InvariantCulture, $"\"{value}\"")))}]";

    public void AddSponsor() => Account.Book("UpdateSponsors", new { amount = 1 });
    public void RemoveSponsor() => Account.Book("UpdateSponsors", new { amount = -1 });
    public void UpdateSponsorsExtraData(string parameter, int amount) => Account.Book("UpdateSponsorsExtraData", new { parameter, amount });
    public void UpdateContract(int baseSalary, int currentSalary, int currentGoalBonus, int currentAssistsBonus) =>
        Account.Book("UpdateContract", new { baseSalary, currentSalary, currentGoalBonus, currentAssistsBonus });

    public void SetProfileData(string name, int age, int teamId, bool convNatSelection, int competitionId, int tshirtNumber,
        int nationId) =>
        Account.Book("SetProfileData", new { Name = name, Age = age, TeamID = teamId, ConvocadoSeleccion = convNatSelection,
            CompetitionID = competitionId, TShirtNumber = tshirtNumber, NationID = nationId });

    /// <summary>What the game alone works out, as texts by key.</summary>
    public void SetUserData(Dictionary<string, string> data) => Account.Book("SetUserData", new { Data = data });

    public void GetProfileData(Action<ZVProfileData> onProfileObtained, Action? onFailed = null) =>
        Account.Call("GetProfileData", null, onProfileObtained, onFailed);

    /// <param name="appearanceData">The player's look as a JSON text.</param>
    public void SetUserAppearance(string appearanceData, Action? onSuccess) =>
        Account.Book("SetUserAppearance", new { Appearance = appearanceData }, onSuccess);

    public void FinishTutorial(Action? onBooked = null) => Account.Book("FinishTutorial", null, onBooked);
    /// <summary>The callback gets 1 when the tutorial was played to its end.</summary>
    public void IsTutorialCompleted(Action<int> onSuccess, Action? onFailed = null) =>
        Account.Call<ZVCloudScriptResult>("IsTutorialCompleted", null, answer => onSuccess(answer.Result), onFailed);

    public void OnSocialMinigameStart(bool isTutorial) => Account.Book("SocialMinigameStarted", new { isTutorial });
    public void FacebookShareReward(string type) => Account.Book("FacebookShareReward", new { Name = type });
    public void FacebookShareNewspaperReward() => FacebookShareReward("Newspaper");
    public void FacebookShareEndCompetitionReward() => FacebookShareReward("EndCompetition");
}
