namespace Game.Match.Flow;

/// <summary>What boots, a trainer or the choice of tactic add to the player's card in a duel.</summary>
public sealed class TacticBonusGUI : Component
{
    /// <summary>From common to epic. Marks tell the rarity to players who cannot tell the colours apart.</summary>
    static readonly (string Frame, string Mark)[] rarities =
        [("Common", "Common_One_Mark"), ("Special", "Special_Two_Mark"), ("Epic", "Epic_Three_Mark")];

    [Child("Label_Bonus_Value")] readonly Label amount = null!;

    /// <param name="spriteName">The rival's tactic, in place of a rarity. Empty for boots and trainers.</param>
    public void Init(float value, CardRarity rarity, string spriteName)
    {
        amount.Text = value.ToShownText();
        if (spriteName != "") Find<Picture>("Icon_Tactics").Source = spriteName;
        else if (rarity != CardRarity.Legendary) ShowRarity((int)rarity);
    }

    void ShowRarity(int rarity)
    {
        foreach (var (step, (frame, mark)) in rarities.Index())
        {
            Find($"Base_Rarity/Color/{frame}").Active = step == rarity;
            Find($"Base_Rarity/Marks/{mark}").Active = step <= rarity;
        }
    }
}
