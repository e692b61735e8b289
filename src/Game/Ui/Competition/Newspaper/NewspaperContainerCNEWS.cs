using static Game.Career.Messages.MSG_NewsTypes;

namespace Game.Ui.Competition;

/// <summary>One of the nine ways in which the newspaper sets a story.</summary>
public sealed class NewspaperContainerCNEWS
{
    public enum ContainerCNEWSType { Girlfriend, Coins, Luxury, Award, Relationship, Club, Tuto, Player, Others }
    public enum NewspaperStatusPlayer { Bad, Normal, Good }

    const float LeastGoodRating = 7, LeastNormalRating = 5;
    const int Girlfriends = 3, Backgrounds = 2;

    readonly SceneObject containerNewspaper;

    public ContainerCNEWSType TypeContainer { get; }

    public NewspaperContainerCNEWS(SceneObject root, ContainerCNEWSType kind)
    {
        TypeContainer = kind;
        containerNewspaper = root.Find($"Container_Newspaper/Newspaper/Container_CNEWS_{kind}");
        SetActive(false);
    }

    /// <summary>One of each kind, all hidden.</summary>
    public static List<NewspaperContainerCNEWS> AllOf(SceneObject root) =>
        [.. Enum.GetValues<ContainerCNEWSType>().Select(kind => new NewspaperContainerCNEWS(root, kind))];

    public void SetActive(bool active) => containerNewspaper.Active = active;

    public bool IsContainerMessageType(MSG_NewsTypes type)
    {
        var kind = KindOf(type);
        if (kind is null) Debugger.LogError("MESSAGES", $"Message type not defined: {type}");
        return kind == TypeContainer;
    }

    static ContainerCNEWSType? KindOf(MSG_NewsTypes type) => type switch
    {
        QUORE_GADGETS or QUORE_HOUSES or QUORE_VEHICLES => ContainerCNEWSType.Luxury,
        QUORE_STYLELOW or NEWS_TRANSFER_RUMOUR => ContainerCNEWSType.Others,
        QUORE_GIRLSCANDAL or QUORE_GIRLJELOUS or QUORE_GIRLFRIEND or QUORE_GIRLBADRELATIONSHIP or QUORE_GIRLFRIEND_BREAK =>
            ContainerCNEWSType.Girlfriend,
        QUORE_GAMBLING when RelacionesMNG.Instance.getGirlfriend > 0 => ContainerCNEWSType.Girlfriend,
        QUORE_GAMBLING or NEWS_MANIPULATION => ContainerCNEWSType.Coins,
        NEWS_BADRELATIONSHIP => ContainerCNEWSType.Relationship,
        NEWS_DEBUTNATIONAL or NEWS_EFFECTIVITY or NEWS_SHOCKINGRESULT or NEWS_STARMAN or NEWS_DEBUTEFFECTIVITY or NEWS_MATCHEFFECTIVITY =>
            ContainerCNEWSType.Player,
        NEWS_DEBUT or NEWS_TRANSFERRED or NEWS_RESULT or NEWS_TUTORIALWELCOME => ContainerCNEWSType.Club,
        NEWS_TUTORIALFIRSTNEWS => ContainerCNEWSType.Tuto,
        NEWS_COMPETITION_WON or NEWS_PLAYER_AWARDS => ContainerCNEWSType.Award,
        _ => null,
    };

    public void SetContainerWithMessage(MessageNewspaper news)
    {
        containerNewspaper.Find<Label>("Label_News_Title").Text = news.Title;
        containerNewspaper.Find<Label>("Label_News").Text = news.Text;
        switch (TypeContainer)
        {
            case ContainerCNEWSType.Player: ShowMatch(news.Type); break;
            case ContainerCNEWSType.Girlfriend: ShowGirlfriend(hasLeft: news.Type == QUORE_GIRLFRIEND_BREAK); break;
            case ContainerCNEWSType.Club: ShowShirt(); break;
            case ContainerCNEWSType.Tuto: ShowFlag(); break;
            case ContainerCNEWSType.Luxury: ShowItem(NameToSpritesAndLocatizationDB.getSpriteName(news.ItemName ?? "")); break;
            case ContainerCNEWSType.Award or ContainerCNEWSType.Relationship: ShowItem(news.Img); break;
        }
    }

    void ShowItem(string? picture) => Picture("Item").Source = picture ?? "";

    void ShowMatch(MSG_NewsTypes type)
    {
        containerNewspaper.Find("Container_Result").Active = type != NEWS_STARMAN;
        containerNewspaper.Find("Container_Starman").Active = type == NEWS_STARMAN;
        containerNewspaper.Find<Label>("Container_Result/Label_Result").Text = $"{MatchINFO.GetHomeScore()}-{MatchINFO.GetAwayScore()}";
        HeaderMatchGUI.ShowFixtureShirts(Picture("Container_Result/Sprite_Tshirt_Left"), Picture("Container_Result/Sprite_Tshirt_Right"));
        var shown = type is NEWS_STARMAN or NEWS_DEBUTNATIONAL
            ? NewspaperStatusPlayer.Good
            : StatusOf(MatchINFO.PlayerScore, MatchINFO.ResultType);
        foreach (var status in Enum.GetValues<NewspaperStatusPlayer>()) Picture($"Newspaper_Player_{status}").Active = status == shown;
    }

    public static NewspaperStatusPlayer StatusOf(float rating, ResultType result) =>
        rating >= LeastGoodRating && result == ResultType.Victory ? NewspaperStatusPlayer.Good
        : rating >= LeastNormalRating ? NewspaperStatusPlayer.Normal
        : NewspaperStatusPlayer.Bad;

    void ShowGirlfriend(bool hasLeft)
    {
        var background = Dice.ForShow.Whole(0, Backgrounds);
        var who = hasLeft ? RelacionesMNG.Instance.getPreviousGirlfriendIndex : RelacionesMNG.Instance.getCurrentGirlfriendIndex;
        for (var i = 0; i < Girlfriends; i++) Picture($"Container_Girlfriend_0{i + 1}").Active = i == who;
        for (var i = 0; i < Backgrounds; i++) Picture($"Base_0{i + 1}").Active = i == background;
    }

    /// <summary>The shirt has the pattern of the side that he plays for next, and the colours of his club.</summary>
    void ShowShirt()
    {
        var player = PlayerMNG.Instance;
        var isNational = CompetitionManager.Instance.TemporadaOrNone?.NextFixtureOrNone?.Has(player.NacionID) == true;
        var teams = DataManager.Instance.Equipos;
        var shirt = Picture("Sprite_Tshirt");
        shirt.ShowShirtOf(teams[player.EquipoID]);
        if (!isNational) return;
        shirt.Source = MaterialsMNG.Instance.GetSpriteTShirt(teams[player.NacionID].TipoEquipacion);
        ShowFlag();
    }

    void ShowFlag()
    {
        Picture("Sprite_Flag").Active = true;
        Picture("Sprite_Flag").Source = $"{PlayerMNG.Instance.NacionID}";
    }

    Picture Picture(string path) => containerNewspaper.Find<Picture>(path);
}
