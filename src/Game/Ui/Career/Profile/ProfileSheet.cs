using Game.Online.Records;

namespace Game.Ui.Career;

/// <summary>The first page of the player's own profile. It is filled once, when that opens.</summary>
public sealed class ProfileSheet : Component
{
    const string User = "Container_User/Container_";

    static PlayerMNG Player => PlayerMNG.Instance;
    static DataManager World => DataManager.Instance;

    public void FillPlayerInfo()
    {
        var (club, nation, bestPlace) = (World.ClubCareerStats, World.NationCareerStats, World.GetBestLeaguePlace());
        (string Path, object Value)[] fields =
        [
            (User + "Level/Label_Level", Player.getLevel()),
            (User + "Name/Label_Name_User", Label.Verbatim(Player.getName())),
            (User + "Elo/Label_Elo_User", Player.Elo),
            (User + "Club/Label_Club_User", World.Equipos[Player.EquipoID].Nombre),
            (User + "Nation/Label_Nation_User", World.Equipos[Player.NacionID].ShownName),
            (User + "TransferValue/Label_TransferValue_User", ProgressionMNG.Instance.CalculatePlayerValue()),
            (User + "Goals/Label_Goals_User", club.Goals + nation.Goals),
            (User + "Matches/Label_Matches_User", club.Matches + nation.Matches),
            ("Grid_Ranking/Container_BestScorer/Label_LastSeason_Num", World.GetBestGoalsInSeason()),
            ("Grid_Ranking/Container_BestSeason/Label_BestSeason_Num", bestPlace == 0 ? "---" : bestPlace),
        ];
        foreach (var (path, value) in fields) Find<Label>(path).Text = $"{value}";
        Find<Picture>(User + "Nation/Flag").Source = $"{Player.NacionID}";
        FillEquipment();
        FillGirlfriend();
        FillSkills();
        OnlineAccount.AskFame(FillFame);
        Find<TrophyShelf>("Container_Trophy").FillTrophies(OwnTrophies.All());
    }

    void FillEquipment()
    {
        var deck = Find("Container_Cards_Skills/Container_MatchDeck");
        foreach (var kind in Enum.GetValues<CardTypes>())
        {
            var place = CardShelf.PlaceOf(kind, deck);
            if (InventoryManager.Instance.Equipped(kind) is { } card)
                InventoryCardConfigurer.Make(place, card).SetProfileConfig(card, card.CurrentLevel);
        }
    }

    void FillGirlfriend()
    {
        var (relations, partner) = (RelacionesMNG.Instance, Find(User + "Girlfriend/Girlfriend_Yes"));
        partner.Active = relations.HasGirlfriend();
        Find(User + "Girlfriend/Girlfriend_No").Active = !partner.Active;
        partner.Find<Picture>("Item_2DSprite").Source = relations.GetActualGirlfriendSpriteName();
    }

    void FillSkills()
    {
        foreach (var bubble in Object.All<TrainingSkillInfo>().ToList())
        {
            bubble.Get<SkillCircleProgressBarUpdater>().SetValue();
            bubble.Find<Button>("Button_Info").Tapped += () =>
            {
                bubble.Setup();
                bubble.Show();
            };
        }
    }

    /// <summary>Only a game server knows this.</summary>
    void FillFame(BackEndProfile known)
    {
        if (IsDestroyed) return;
        var row = Find("Container_Likes_Views");
        row.Find<Label>("Container_Likes/Label_Likes_Num").Number = known.Likes;
        row.Find<Label>("Container_Views/Label_Views_Num").Number = known.Views;
        row.Active = true;
    }
}
