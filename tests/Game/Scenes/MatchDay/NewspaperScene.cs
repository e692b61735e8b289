using static Game.Career.Messages.MSG_NewsTypes;
using static Game.Ui.Competition.NewspaperContainerCNEWS;

namespace Tests.Visual;

/// <summary>Each of the nine ways in which the paper sets a story, and a story that costs him good will.</summary>
sealed class NewspaperScene : MatchDayScene
{
    static readonly (MSG_NewsTypes Type, string Text, string? Picture, ContainerCNEWSType Kind)[] stories =
    [
        (QUORE_GIRLFRIEND, "K_CNEWS_Girlfriend", null, ContainerCNEWSType.Girlfriend),
        (NEWS_MANIPULATION, "K_CNEWS_Manipulation", null, ContainerCNEWSType.Coins),
        (QUORE_VEHICLES, "K_CNEWS_StyleVehicle", null, ContainerCNEWSType.Luxury),
        (NEWS_PLAYER_AWARDS, "K_CNEWS_POTYWINNERMULTI", "Item_PlayerAward_02", ContainerCNEWSType.Award),
        (NEWS_BADRELATIONSHIP, "K_CNEWS_RelationshipSponsor1", "Icon_Social_Sponsor", ContainerCNEWSType.Relationship),
        (NEWS_TRANSFERRED, "K_CNEWS_Transferred1", null, ContainerCNEWSType.Club),
        (NEWS_TUTORIALFIRSTNEWS, "K_CNEWS_Tuto", null, ContainerCNEWSType.Tuto),
        (NEWS_STARMAN, "K_CNEWS_Starman1", null, ContainerCNEWSType.Player),
        (NEWS_TRANSFER_RUMOUR, "K_CMESSAGE_TRANSFERRUMOUR", null, ContainerCNEWSType.Others),
    ];

    protected override void Steps()
    {
        StartAtHome();
        Hub.ShowNewspaperDirect();
        Seconds(2.2f);
        var page = Hub.PostMatchGUI.GetCurrentPostMatch()!.Find("Panel_PostMatch/Container_Post_Newspaper");
        var car = LujoMNG.Instance.getLuxuryItems().Keys.First(name => name.Contains("Car"));
        foreach (var (type, text, picture, kind) in stories)
        {
            var fitting = AllOf(page).Single(container => container.IsContainerMessageType(type));
            Check($"{type} is set as {kind}", () => fitting.TypeContainer == kind);
            fitting.SetActive(true);
            fitting.SetContainerWithMessage(new(type, Texts.Get($"{text}_Title"), Texts.Get(text)) { Img = picture, ItemName = car });
            Seconds(0.5f);
            Picture($"{kind}");
        }
        Check("in the photograph he wears his club's shorts", () =>
            page.Find<Picture>("Container_Newspaper/Newspaper/Container_CNEWS_Player/Newspaper_Player_Good/Shorts").Tint
                == (SKColor)DataManager.Instance.Equipos[Player.EquipoID].ColorPantalon);
        ReadOfAnotherClub(AllOf(page).Single(container => container.TypeContainer == ContainerCNEWSType.Club), page);
        Tap("Container_Post_Newspaper/Button_Continue");
        Expect("Container_NextMatch/Button_Play");
        ReadOfJealousy();
    }

    void ReadOfAnotherClub(NewspaperContainerCNEWS paper, SceneObject page)
    {
        var story = CareerNews.CheckRandomNews()!;
        paper.SetActive(true);
        paper.SetContainerWithMessage(story);
        var club = DataManager.Instance.Equipos[story.OtherClub!.Value];
        var shirt = page.Find<Picture>("Container_Newspaper/Newspaper/Container_CNEWS_Club/Sprite_Tshirt");
        Check("the story is told beside its own club's shirt", () =>
            story.Text.Contains(club.ShownName) && shirt.Material!.Color("_ColorA") == club.ColorLocal1);
        Picture("another club");
    }

    void ReadOfJealousy()
    {
        var (relations, season) = (RelacionesMNG.Instance, CompetitionManager.Instance.TemporadaActual);
        relations.IncrementarRelacion(RelacionesMNG.GIRLFRIEND, 60, upload: true);
        (season.PartidosAcumulados, season.SemanasTotales) = (2, season.SemanasTotales + ZVValues.GIRLFRIEND_FIXTURES_ANGRY);
        var coach = relations.getEntrenadorClub;
        Hub.ShowNewspaperDirect();
        Seconds(2.2f);
        Expect("Container_CNEWS_Girlfriend/Label_News");
        Check("reading alone changes nothing", () => relations.getEntrenadorClub == coach);
        Tap("Container_Post_Newspaper/Button_Continue");
        Until("the bars have moved", () => relations.getEntrenadorClub < coach && relations.getGirlfriend < 60);
        Picture("bars");
    }
}
