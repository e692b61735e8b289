using static Game.Match.Core.SCTypes;
using static Game.Match.Core.SCTypes.TrainingType;

namespace Game.Ui.Economy;

/// <summary>The popup in which the player gives a drink's points to his skills, one at a time.</summary>
public sealed class TrainingSkillsPopupController : Component, ISingle
{
    const string Panel = "Panel_EnergyAddSkills/";

    static readonly (TrainingType Type, string Row)[] rows =
    [
        (Potencia, "Container_Skill_Power"), (Tecnica, "Container_Skill_Technique"), (TirosLibres, "Container_Skill_FreeKicks"),
        (Lucha, "Container_Skill_Lucha"), (Velocidad, "Container_Skill_Velocidad"),
    ];

    [Child(Panel + "Button_Continue")] readonly Button continueButton = null!;
    [Child(Panel + "Container_Points/Label_Points")] readonly Label pointsLeft = null!;
    [Child(Panel + "Picture_Drink")] readonly Picture drinkPicture = null!;

    int skillAmount;

    public Signal OnSocialPopupFinishedCallback = new();

    static SkillsMNG Skills => SkillsMNG.Instance;

    /// <summary>In the place of one that is open, whose points are among those offered now.</summary>
    public static TrainingSkillsPopupController Open()
    {
        TrainingSkillsPopupController.InstanceOrNone?.Object.Destroy();
        return Template.Find("PopUp_SkillDrink").Copy().Get<TrainingSkillsPopupController>();
    }

    protected override void Created()
    {
        continueButton.Tapped += OnContinueClicked;
        Action[] handlers = [OnAddPowerClicked, OnAddTechniqueClicked, OnAddFreekicksClicked, OnAddFightClicked, OnAddSpeedClicked];
        foreach (var ((type, row), add) in rows.Zip(handlers))
        {
            AddKeyOf(row).Tapped += add;
            TrainedSkills.Follow(Find(Panel + row), type);
        }
        Skills.OnHabilitiesUpdatedCallback += ShowKeys;
    }

    public void SetTrainingSkillAmount(int pamount)
    {
        skillAmount = pamount;
        ShowKeys();
    }

    public void SetCurrentDrink(Comprable drink) => drinkPicture.Source = drink.SpriteName ?? drinkPicture.Source;

    public void OnAddPowerClicked() => Add(Potencia);
    public void OnAddTechniqueClicked() => Add(Tecnica);
    public void OnAddFreekicksClicked() => Add(TirosLibres);
    public void OnAddFightClicked() => Add(Lucha);
    public void OnAddSpeedClicked() => Add(Velocidad);

    Button AddKeyOf(string row) => Find<Button>($"{Panel}{row}/Button_Add");

    void Add(TrainingType type)
    {
        if (!CanRaise(type)) return;
        skillAmount--;
        Skills.IncreaseSkillByDrink(type);
        ShowKeys();
    }

    /// <summary>Points that no skill can take are lost, or they would be offered at every start.</summary>
    public void OnContinueClicked()
    {
        DrinksManager.Instance.UnspentSkillPoints = 0;
        Object.Destroy();
        OnSocialPopupFinishedCallback.Raise();
    }

    bool CanRaise(TrainingType type) => skillAmount > 0 && Skills.GetLevel(type) < Skills.GetMaxSkills();

    void ShowKeys()
    {
        pointsLeft.Text = $"+{skillAmount}";
        pointsLeft.Parent!.Active = skillAmount > 0;
        foreach (var (type, row) in rows)
        {
            var key = AddKeyOf(row);
            key.Enabled = CanRaise(type);
            (key.Find("Button_On").Active, key.Find("Button_Off").Active) = (key.Enabled, !key.Enabled);
        }
        continueButton.Enabled = !rows.Any(row => CanRaise(row.Type));
    }
}
