/*
 * Lets the player pick a side for an event that asks for one. A tap on a tile stores its index and
 * enables the accept button. Accepting checks the connection, closes the popup and passes the
 * chosen team to ChallengeEntry.InscribeInChallenger, which takes the payment.
 */
using static Game.Ui.Events.ChallengeFlagsLockerButtons;

namespace Game.Ui.Events;

/// <summary>The choice of a side. Nothing is paid until he accepts one.</summary>
public sealed class ChallengePopupInfoTeam : Component
{
    [Child("Container_Base/Table")] readonly ListView m_Table = null!;
    [Child("Container_Base/Button_Accept")] readonly Button m_AcceptButton = null!;
    [Child("Container_Base/Button_Close")] readonly Button close = null!;

    ChallengeEntry entry = null!;
    /// <summary>
    /// A position in Teams, not a team's id, and null until the first tap. With Teams 40 and 12, a
    /// tap on the second tile stores 1, and 12 is sent on.
    /// </summary>
    int? m_indexTeamSelected;

    int[] Teams => entry.ChallengeData.TeamToChoose;

    public static void Open(ChallengeEntry entry) =>
        ChallengePopupInfo.Host.Add<ChallengePopupInfoTeam>(nameof(ChallengePopupInfoTeam)).Show(entry);

    void Show(ChallengeEntry shown)
    {
        entry = shown;
        m_AcceptButton.Enabled = false;
        m_AcceptButton.Tapped += PlayChallenge;
        // GiveUp hangs on the close button and not in ClosePopUp, because accepting also goes
        // through ClosePopUp and must keep the entry alive.
        close.Tapped += entry.GiveUp;
        close.Tapped += ClosePopUp;
        m_Table.Fill(Teams.Index(), (tile, offer) =>
        {
            var team = DataManager.Instance.Equipos[offer.Item];
            var (shirt, flag) = (tile.Find<Picture>("Sprite_Tshirt"), tile.Find<Picture>("Flag"));
            (shirt.Active, flag.Active) = (team is not Nacion, team is Nacion);
            if (team is Nacion) flag.Source = $"{team.ID}";
            else shirt.ShowShirtOf(team);
            tile.Find<Label>("Label_Team").Text = team.ShownName;
            ((Button)tile).Tapped += () => SelectTeam(offer.Index);
        });
    }

    public void SelectTeam(int indexSelectTeam)
    {
        m_indexTeamSelected = indexSelectTeam;
        // Goes over all tiles, so the one chosen before loses its mark.
        foreach (var (index, tile) in m_Table.Rows.Index()) ((Button)tile).Selected = index == m_indexTeamSelected;
        m_AcceptButton.Enabled = true;
    }

    public void PlayChallenge()
    {
        if (m_indexTeamSelected is not { } index || IsLockedInterface(TYPE_LOCK.BLOCK_UNTIL_INTERNET_CHECK)) return;
        ChallengeMNG.Instance.CheckInternetConnectionBeforeCallback(() =>
        {
            // The answer to the connection check comes later. If he has closed the popup by then,
            // the entry was given up and must not be paid.
            if (IsDestroyed) return;
            ClosePopUp();
            entry.InscribeInChallenger(Teams[index]);
        });
    }

    public void ClosePopUp()
    {
        LockChallengeButton(TIME_AFTER_PAYMENT);
        Object.Destroy();
    }
}
