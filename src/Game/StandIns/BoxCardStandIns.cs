/*
 * Fills a card's face with its type, its copies and the progress towards the next level.
 * SetDetailsConfig does the work and SetHomeConfig is the same without the listener, while
 * ShowUnlocked swaps the level for the unlocked mark.
 */
namespace Game.Ui.Economy;

/// <summary>The least of the card's face that the opening of a box needs.</summary>
static class BoxCardStandIns
{
    extension(InventoryCardConfigurer face)
    {
        [StandIn]
        public void SetDetailsConfig(CardBase card, bool updateListener)
        {
            face.SetMatchConfig(card);
            // The icon's shape is the type's name without "Tactic", in lower case: AttackTactic
            // gives "attack".
            face.Find<Icon>("Button_Item/Container_Type/Icon_Type").Shape = $"{card.CardType}".Replace("Tactic", "").ToLowerInvariant();
            // Compares by the order of the enum, so moving its members changes which cards show
            // this label.
            face.Find("Button_Item/Container_Type/Label_Defense").Active = card.CardType >= CardTypes.AttackTactic;
            ShowCopies(card);
            // The copies are drawn again when cards are next obtained. The face may be destroyed
            // by then, in which case null makes ShowCopies leave it alone.
            if (updateListener)
                InventoryManager.Instance.OnCardsObtainedCallback.Once(owned => ShowCopies(face.IsDestroyed ? null : card));

            void ShowCopies(CardBase? shown)
            {
                if (shown is null) return;
                var bar = face.Find<Bar>("Progress_Bar_Upgrade");
                // The cast keeps the fraction, which whole numbers would lose: 3 of 4 copies give
                // 0.75, and 6 of 4 are held at 1.
                bar.Value = Math.Min(1, (float)shown.CurrentCards / shown.CardsNeededForNextLevel);
                bar.Find<Label>("Label_Cards_Current").Text = $"{shown.CurrentCards}";
                bar.Find<Label>("Label_Cards_Required").Text = $"{shown.CardsNeededForNextLevel}";
                bar.Find("Container_BarUpgrade").Active = shown.ReadyForNextLevel;
            }
        }

        [StandIn] public void SetHomeConfig(CardBase card) => face.SetDetailsConfig(card, updateListener: false);

        [StandIn]
        public void ShowUnlocked() =>
            (face.Find("Button_Item/Container_Level").Active, face.Find("Button_Item/Container_Unlocked").Active) = (false, true);
    }
}
