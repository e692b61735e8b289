using static Game.Career.Player.RelacionesMNG;

namespace Game.Career.Messages;

/// <summary>Whoever likes the player best sends a present: team and fans energy, the others coins.</summary>
public sealed class Message_REWARD(MSG_Locations loc, string whoGivesGift = "") : Message_Extended(MSG_Types.REWARDPATRON, loc)
{
    const int EnergyPieces = 4, FondAt = 65;
    /// <summary>With so many pieces of energy the player gets no more.</summary>
    const int RestedAt = 17, RestedForNationalTeamAt = 16;

    public string whoGivesGift { get; private set; } = whoGivesGift;
    public int valueCoins { get; private set; }

    bool GivesEnergy => whoGivesGift is TEAM or FANS or NAT_TEAM or NAT_FANS;

    bool WouldBeWasted => GivesEnergy
        && (DrinksManager.Instance.EnergyBuffActive
            || Player.getEnergyPieces() >= (whoGivesGift == NAT_TEAM ? RestedForNationalTeamAt : RestedAt));

    public override int CalculatePriority()
    {
        if (WasShownLast && !Scheduler.swTesting) return priority = NotDue;
        whoGivesGift = Relations.GetMaxRelationship();
        priority = Relations.getValue(whoGivesGift) < FondAt + Dice.Whole(-5, 10) || WouldBeWasted ? NotDue : MessagesPriorities.REWARD
            + Term(Player.Level, (1, 12), (30, -50)) + Term(Relations.GetPromedioRelaciones(), (0, 100), (-25, 25)) + Chance();
        return IsForced ? Forced : priority;
    }

    public override void Generate()
    {
        var salary = ProgressionMNG.Instance.Contract.CurrentSalary;
        (var giver, valueCoins) = whoGivesGift switch
        {
            TEAM or NAT_TEAM => ("K_Team", 0),
            FANS or NAT_FANS => ("K_Fans", 0),
            COACH or NAT_COACH => ("K_Coach", salary),
            GIRLFRIEND => ("K_Girlfriend", 2 * salary),
            _ => ("K_Sponsors", SponsorsBonus()),
        };
        var gift = GivesEnergy ? Texts.Get("K_Energy") : $"{valueCoins} {Texts.Get("K_Coins")}";
        messageText = Texts.Get(giver is "K_Fans" or "K_Sponsors" ? "K_Msg_reward_plural" : "K_Msg_reward")
            .Replace("$replazable", Texts.Get(giver)).Replace("$type", gift);
    }

    /// <summary>Once, twice or (rarely) three times a sum that grows with the level.</summary>
    static int SponsorsBonus() =>
        Dice.Whole(0, 11) switch { >= 9 => 3, >= 5 => 2, _ => 1 } * Math.Max(2, Player.Level) * ShopMNG.Instance.CoinsScale;

    public override void Show()
    {
        NoteShown();
        Report(messageText);
        if (GivesEnergy)
        {
            PopUps.ShowBarPopupOk(messageText, "", Ok, PopUpBarConfig.ENERGY, OnPopUpButton).SetSpeaker(PopUpBar.SpeakerOf(whoGivesGift));
            return;
        }
        var coins = PopUpImages.Make("Item_Coin");
        PopUpImages.ShowCoins(coins, valueCoins);
        PopUps.ShowPopUpImageOk(messageText, "", Ok, coins, OnPopUpButton);
    }

    public override void OnAccept()
    {
        if (locked) return;
        base.OnAccept();
        if (GivesEnergy)
        {
            LockScreenHelper.LockScreen(PopUps.delayedDismissDelay);
            Payout.Energy(EnergyPieces);
            LingerAndFinish();
        }
        else
        {
            Payout.Coins(valueCoins);
            DismissAndFinish();
        }
    }

    public override void OnCancel() { }
}
