using static Game.Career.Messages.MSG_Locations;
using static Game.Career.Player.RelacionesMNG;

namespace Tests.Visual;

/// <summary>Every kind of message, each shown and answered.</summary>
class MessagesScene : MenuScene
{
    const string Ok = "Button_Accept_Centered", No = "Button_Cancel", Close = "Button_Close";

    readonly HashSet<Type> met = [typeof(Message_DILEMMA)];

    static RelacionesMNG Relations => RelacionesMNG.Instance;

    protected virtual void ShapeWindow() { }

    protected override void Steps()
    {
        StartAtHome();
        ShapeWindow();
        Dilemma();
        Notices();
        Requests();
        Career.Give(energy: -12);
        Meet("energy", new Message_FREE_ENERGY(PREMATCH));
        Meet("present of the fans", new Message_REWARD(PREMATCH, FANS));
        Meet("present of the coach", new Message_REWARD(PREMATCH, COACH));
        Meet("missed date", new Message_GIRLFRIEND_FAIL(PREMATCH, Texts.Get("K_MessagesGirlfriendNotInterested")));
        ZVPopUpMNG.Instance.DismissAndClear();
        foreach (var item in new[] { "Yatch", "Jet" }) LujoMNG.Instance.RegalarItem(item);
        Meet("vehicle", Forced(new Message_VEHICLE(PREMATCH)));
        Meet("repair", new Message_REPAIRLUXURY(PREMATCH, pluxuryname: "Jet"), No);
        Meet("partner", Forced(new Message_GIRLFRIEND_SUCESS(PREMATCH)), "Button_Accept");
        Meet("angry partner", new Message_GIRLFRIEND_ANGRY(PREMATCH));
        Meet("partner leaves", new Message_GIRLFRIEND_BREAK(PREMATCH));
        var kinds = typeof(Message_Base).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Message_Base)) && !type.IsAbstract);
        foreach (var kind in kinds) Check($"{kind.Name} was met here", () => met.Contains(kind));
    }

    void Dilemma()
    {
        (MessagesMNG.Instance.swTesting, MessagesMNG.Instance.debugMSG) = (true, MSG_Types.DILEMMA);
        Tap("Button_Play");
        Seconds(1);
        Picture("dilemma");
        Check("the cards fill the window", () =>
            Hub.ScreenOf<DilemmaPanelConfigurer>().Object.All<Button>().All(card => card.Bounds.Height > 400));
        var bars = Hub.ScreenOf<DilemmaPanelConfigurer>().Object.All<Meter>().ToList();
        Tap("ButtonDilemma1");
        Seconds(0.2f);
        Check("both bars are on their way", () => bars[0].Value is > 0.5f and < 0.55f && bars[1].Value is > 0.4f and < 0.5f);
        Tap("ButtonDilemma2");
        Seconds(1);
        Picture("dilemma decided");
        Check("the team has gained five, another has lost ten, once", () =>
            Relations.getValue(TEAM) == 55 && Relations.getValue(COACH) + Relations.getValue(FANS) == 90);
        Until("the panel has gone", () => !bars[0].ActiveInHierarchy);
    }

    void Notices()
    {
        Meet("tip", new Message_ADVICE(PREMATCH));
        Meet("first call", new Message_FIRST_SELECTION_SUMMON(PREMATCH));
        Meet("new season", new Message_NEW_SEASON_START(AFTERMATCH));
        Meet("national team", new Messages_NATIONAL_TEAM_STATUS_CHANGED(AFTERMATCH, Texts.Get("K_SummonedNationalTeam")));
        var neglected = new Message_SKILLS(PREMATCH, [SCTypes.TrainingType.Potencia, SCTypes.TrainingType.Tecnica], "");
        Meet("lost skills", neglected);
        Check("they are listed as in a sentence", () =>
            neglected.messageText.EndsWith($"{Texts.Get("K_Skill_Power")}, {Texts.Get("K_Skill_Technique")}", StringComparison.Ordinal));
        Meet("tip on skills", new Message_SKILLS_FIRST_TIME_WARNING());
        Meet("pleased team", new Message_INCREASE_RELATIONSHIP(ENDSEASON, Texts.Get("K_RelationshipWithTeamImproved"), TEAM));
        Meet("broken promise", new Message_DECREASE_RELATIONSHIP(SHOPPING, Texts.Get("K_YouHaventBoughtAnything"), FANS));
        Relations.IncrementarRelacion(COACH, -45, upload: true);
        Meet("coach", (Message_Base)MessagesMNG.Instance.PreMatch_Notification()!);
        Relations.IncrementarRelacion(COACH, 50, upload: true);
        PatrocinadoresMNG.Instance.LoadData(new() { [PatrocinadoresMNG.PlayfabSponsorsAmount] = "3" });
        Meet("sponsor warns", Forced(new Message_SPONSOR(PREMATCH)));
        Meet("sponsor comes", new Messages_SPONSOR_UNLOCK(AFTERMATCH));
        Meet("sponsor leaves", new Messages_SPONSOR_LOST(AFTERMATCH, Texts.Get("K_SponsorLostInfo")));
    }

    void Requests()
    {
        Meet("request", new Message_QUESTION(PREMATCH), "Button_Accept");
        Meet("invitation", new Message_QUESTION_SHOPPING(PREMATCH), No);
        Meet("trap", new Message_TRAP(PREMATCH, FANS, Texts.Get("K_Msg_pregunta_fans1"), ""), No);
        Meet("fixer", new Message_MANIPULATION(PREMATCH), "Button_Accept");
        Meet("fixer pays", new Message_MANIPULATION_SUCCESS(AFTERMATCH));
        Meet("fixer does not pay", new Message_MANIPULATION_FAILED(AFTERMATCH));
        foreach (var (type, item) in new[] { (MSG_Types.BUY_AGENT_PRO, "AgentPro"), (MSG_Types.BUY_DRINK, "EngMax") })
        {
            ShopMNG.Instance.GetAllComprables()[item] = new(item, price: 500, needGems: false);
            Meet($"suggested {item}", new Message_BUY(AFTERMATCH, type), type == MSG_Types.BUY_DRINK ? Close : Ok);
        }
        Meet("rating", new Message_RATESTORE(AFTERMATCH), Close);
        Meet("follow", new Message_FACEBOOK_LIKE(AFTERMATCH), "Button_LikeFacebook_Reward");
    }

    static Message_Base Forced(Message_Base message)
    {
        MessagesMNG.Instance.debugMSG = message.Type;
        message.CalculatePriority();
        return message;
    }

    void Meet(string name, Message_Base message, string answer = Ok)
    {
        met.Add(message.GetType());
        message.Generate();
        message.Show();
        Seconds(0.8f);
        Picture(name);
        var popup = ZVPopUpMNG.Instance.rootPopup.All<GenericPopupConfigurer>().Single();
        Tap(answer);
        Until($"the popup of '{name}' has gone", () => !popup.Exists());
        Seconds(2);
    }
}
