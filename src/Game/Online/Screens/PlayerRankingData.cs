using Game.Online.Records;

namespace Game.Online;

/// <summary>One row of a ranking. A tap opens that player's profile.</summary>
public class PlayerRankingData : Component
{
    static readonly SKColor clubColor = SKColor.Parse("#6F85FF");

    public string BEId { get; private set; } = "";

    protected override void Created() => ((Button)Object).Tapped += OnCleck;

    public virtual void Init(RankNode myEntry)
    {
        BEId = myEntry.Profile ?? "";
        var isOwn = BEId != "" && BEId == OnlineAccount.Career?.BEID;
        var (name, club) = (Find<Label>("Label_Name"), Find<Label>("Label_Team"));
        name.Text = Label.Verbatim(myEntry.Name);
        club.Text = Label.Verbatim(myEntry.ClubName);
        // The own row is blue itself.
        club.Tint = isOwn ? SKColors.White : clubColor;
        if (isOwn) name.Tint = SKColors.White;
        Find("Container_User").Active = isOwn;
        Find<Label>("Label_NumRanking").Text = $"{myEntry.Position}";
        Find<Label>("Label_NumGoals").Text = $"{myEntry.Points}";
        Find<Picture>("Flag").Source = Foreign.Picture($"{myEntry.NationId}");
    }

    public virtual void OnCleck() => UserProfileRankingGUI.ShowUserProfileGUI(BEId, null);
}
