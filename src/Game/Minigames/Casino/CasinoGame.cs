namespace Game.Minigames;

/// <summary>
/// One of the casino's games. The hub finds all that stand on the casino's object: each has a door there, a panel, and the common bet.
/// </summary>
/// <param name="door">The name of its button in the hub.</param>
public abstract class CasinoGame(string door, string panel) : Component
{
    [Child(".")] protected readonly CasinoGUI oCasinoGUI = null!;

    public Button Door => field ??= Find<Button>($"Panel_Casino/Games/{door}");
    public Widget Panel => field ??= Find<Widget>(panel);
    /// <summary>The most that a round pays, in stakes. The account refuses what is better than every "..._ODDS" in its title data.</summary>
    public abstract float BestOdds { get; }
    /// <summary>In a tall window its keys lie below the bet.</summary>
    public virtual bool HasKeysBelowBet => true;
    /// <summary>The stake of the next round.</summary>
    public virtual int placeBet { get; set; }

    /// <summary>A round runs that he has paid for.</summary>
    public abstract bool IsStakeOut { get; }

    /// <summary>What a card has decided is shown when it lies open, not while it still flies.</summary>
    public bool IsCardFlying => Panel.All<WhatCard>().Any(card => card.Get<Widget>().IsOnItsWay);

    /// <summary>The player comes in. A game that has to load first shows its panel when it is ready.</summary>
    public virtual void Open() => oCasinoGUI.ShowTable();

    /// <summary>The player leaves: whatever runs ends here.</summary>
    public abstract void Close();

    /// <summary>Takes the stake of a round, which keeps a promise to gamble. Who cannot pay it is shown the way to the shop.</summary>
    /// <param name="isNoticed">It counts towards what the newspaper may call too much gambling.</param>
    protected bool PayStake(bool isNoticed = true)
    {
        if (PlayerMNG.Instance.getCoins < placeBet)
        {
            Debugger.Log(CasinoGUI.LogTag, "No tienes dinero");
            oCasinoGUI.ShowShopPopup();
            return false;
        }
        Cashier.Take(placeBet, isNoticed);
        oCasinoGUI.bNoJugarCasino = false;
        MessagesMNG.Instance.UnsetForcedCasino();
        return true;
    }
}
