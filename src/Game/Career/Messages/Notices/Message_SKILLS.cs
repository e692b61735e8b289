using static Game.Match.Core.SCTypes;

namespace Game.Career.Messages;

/// <summary>Skills have suffered for want of training. The coach of a strong club may take it badly.</summary>
public sealed class Message_SKILLS(MSG_Locations loc) : Message_Extended(MSG_Types.SKILLS, loc)
{
    const int CoachsAnger = -10, WeakestStrictClub = 61;
    const float SecondsShown = 2;

    readonly bool coachUpset;
    List<TrainingType> m_skillTypes = [TrainingType.Potencia];
    GenericBarPopupConfigurer? m_popUpBarConfigurer;

    public Message_SKILLS(MSG_Locations loc, List<TrainingType> skill, string pmessage) : this(loc)
    {
        (m_skillTypes, messageText) = (skill, pmessage);
        var strength = DataManager.Instance.Equipos[Player.EquipoID].Fuerza;
        coachUpset = strength >= WeakestStrictClub && KMath.Remap(strength, 60, 100, 20, 50) > Dice.Whole(0, 100);
    }

    public override int CalculatePriority()
    {
        if (IsForced) return Forced;
        if (Settings.Get(PlayerPrefKeys.FIRST_SKILL_LOST_ADVICE, -1) != 1) return priority = NotDue;
        var skills = SkillsMNG.Instance;
        (TrainingType Skill, int Week)[] trained =
        [
            (TrainingType.Potencia, skills.LastJornadaPotencia), (TrainingType.Tecnica, skills.LastJornadaTecnica),
            (TrainingType.TirosLibres, skills.LastJornadaTLibres),
        ];
        var neglected = trained.Where(last => last.Week != Season.SemanasTotales && skills.GetLevel(last.Skill) > 1);
        m_skillTypes = [.. neglected.Select(last => last.Skill)];
        return priority = m_skillTypes.Count > 0 ? MessagesPriorities.SKILLS : NotDue;
    }

    public override void Generate() => messageText = Texts.Get("K_Msg_perdidohab") + string.Join(", ", m_skillTypes.Select(NameOf));

    public override void Show()
    {
        Report($"{string.Join(",", m_skillTypes)}: {messageText}");
        m_popUpBarConfigurer = PopUps.ShowBarSkillsPopupOk(messageText, "K_MsgSkillsTitle", Ok, PopUpBarConfig.ALL, OnPopUpButton);
    }

    public override void OnAccept()
    {
        m_popUpBarConfigurer?.DisableButtons();
        if (coachUpset) Relations.IncrementarRelacion(RelacionesMNG.COACH, CoachsAnger, upload: true);
        base.OnAccept();
        LingerAndFinish(SecondsShown);
    }

    public override void OnCancel() { }

    static string NameOf(TrainingType skill) => Texts.Get(skill switch
    {
        TrainingType.Tecnica => "K_Skill_Technique",
        TrainingType.TirosLibres => "K_Skill_FreeKicks",
        _ => "K_Skill_Power",
    });
}
