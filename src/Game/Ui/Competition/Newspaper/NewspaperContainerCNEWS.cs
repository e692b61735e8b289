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

    Label LabelNewsTitle => containerNewspaper.Find<Label>("Label_News_Title");
    Label LabelNews => containerNewspaper.Find<Label>("Label_News");

    // What follows is there in some kinds only.
    SceneObject ContainerResult => containerNewspaper.Find("Container_Result");
    SceneObject ContainerStarman => containerNewspaper.Find("Container_Starman");
    /// <summary>In the order of <see cref="NewspaperStatusPlayer"/>.</summary>
    IEnumerable<Picture> NewspaperPlayerStatus =>
        Enum.GetNames<NewspaperStatusPlayer>().Select(name => Picture($"Newspaper_Player_{name}"));
    IEnumerable<Picture> ContainerGirlfriend => Numbered("Container_Girlfriend", Girlfriends);
    IEnumerable<Picture> BaseGirlfriend => Numbered("Base", Backgrounds);
    Picture SpriteFlag => Picture("Sprite_Flag");
    Picture SpriteTshirt => Picture("Sprite_Tshirt");
    Picture SpriteItem => Picture("Item");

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
        var kind = fromMSGTypeToContainerType(type);
        if (kind is null) Debugger.LogError("MESSAGES", $"Message type not defined: {type}");
        return kind == TypeContainer;
    }

    static ContainerCNEWSType? fromMSGTypeToContainerType(MSG_NewsTypes type) => type switch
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
        (LabelNewsTitle.Text, LabelNews.Text) = (news.Title, news.Text);
        switch (TypeContainer)
        {
            case ContainerCNEWSType.Player: ShowMatch(news.Type); break;
            case ContainerCNEWSType.Girlfriend: ShowGirlfriend(hasLeft: news.Type == QUORE_GIRLFRIEND_BREAK); break;
            case ContainerCNEWSType.Club: ShowShirt(news.OtherClub); break;
            case ContainerCNEWSType.Tuto: ShowFlag(); break;
            case ContainerCNEWSType.Luxury:
                SpriteItem.Source = NameToSpritesAndLocatizationDB.getSpriteName(news.ItemName ?? "") ?? "";
                break;
            case ContainerCNEWSType.Award or ContainerCNEWSType.Relationship: SpriteItem.Source = news.Img ?? ""; break;
        }
    }

    void ShowMatch(MSG_NewsTypes type)
    {
        ContainerResult.Active = type != NEWS_STARMAN;
        ContainerStarman.Active = type == NEWS_STARMAN;
        ContainerResult.Find<Label>("Label_Result").Text = $"{MatchINFO.GetHomeScore()}-{MatchINFO.GetAwayScore()}";
        HeaderMatchGUI.ShowFixtureShirts(
            ContainerResult.Find<Picture>("Sprite_Tshirt_Left"), ContainerResult.Find<Picture>("Sprite_Tshirt_Right"));
        DressPlayer(MatchINFO.IsPlayerLocal ? MaterialsMNG.Instance.matTShirtSpriteHome : MaterialsMNG.Instance.matTShirtSpriteAway);
        ShowOnly(NewspaperPlayerStatus, (int)(type is NEWS_STARMAN or NEWS_DEBUTNATIONAL
            ? NewspaperStatusPlayer.Good
            : StatusOf(MatchINFO.PlayerScore, MatchINFO.ResultType)));
    }

    /// <summary>The photograph shows him in what he wore in the match.</summary>
    void DressPlayer(Material kit)
    {
        var look = PlayerMNG.Instance.UserProfileData;
        foreach (var photograph in NewspaperPlayerStatus)
        {
            photograph.Find<Picture>("Skin").Tint = LookColors.Skin[LookColors.SkinIndex(look.SkinColor)];
            photograph.Find<Picture>("Hair").Tint = LookColors.Hair[LookColors.HairIndex(look.HairColor)];
            photograph.Find<Picture>("Shirt").Tint = kit.Color("_ColorA");
            photograph.Find<Picture>("Trim").Tint = kit.Color("_ColorB");
            photograph.Find<Picture>("Shorts").Tint = kit.Color("_Shorts");
        }
    }

    public static NewspaperStatusPlayer StatusOf(float rating, ResultType result) =>
        rating >= LeastGoodRating && result == ResultType.Victory ? NewspaperStatusPlayer.Good
        : rating >= LeastNormalRating ? NewspaperStatusPlayer.Normal
        : NewspaperStatusPlayer.Bad;

    void ShowGirlfriend(bool hasLeft)
    {
        var relations = RelacionesMNG.Instance;
        ShowOnly(ContainerGirlfriend, hasLeft ? relations.getPreviousGirlfriendIndex : relations.getCurrentGirlfriendIndex);
        ShowOnly(BaseGirlfriend, Dice.ForShow.Whole(0, Backgrounds));
    }

    static void ShowOnly(IEnumerable<Picture> pictures, int shown)
    {
        foreach (var (index, picture) in pictures.Index()) picture.Active = index == shown;
    }

    /// <summary>Another club's own shirt. His has the pattern of the side that he plays for next, and the colours of his club.</summary>
    void ShowShirt(int? otherClub)
    {
        var player = PlayerMNG.Instance;
        var isNational = otherClub is null && CompetitionManager.Instance.TemporadaOrNone?.NextFixtureOrNone?.Has(player.NacionID) == true;
        var teams = DataManager.Instance.Equipos;
        SpriteTshirt.ShowShirtOf(teams[otherClub ?? player.EquipoID]);
        if (!isNational) return;
        SpriteTshirt.Source = MaterialsMNG.Instance.GetSpriteTShirt(teams[player.NacionID].TipoEquipacion);
        ShowFlag();
    }

    void ShowFlag() => (SpriteFlag.Active, SpriteFlag.Source) = (true, $"{PlayerMNG.Instance.NacionID}");

    IEnumerable<Picture> Numbered(string name, int count) => Enumerable.Range(1, count).Select(number => Picture($"{name}_0{number}"));
    Picture Picture(string path) => containerNewspaper.Find<Picture>(path);
}
