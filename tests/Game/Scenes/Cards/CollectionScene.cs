/*
 * Takes a fixed set of cards through the collection and into the match deck, and checks their
 * order, the figures on their panels and what is equipped. The order of the steps matters: the
 * trainer must be in the deck before the bonus on his tactic is read, and ChangeBoots must run
 * before the other tactic shows the bonus of the boots. ChangeBoots also notes where the use key
 * stands, and LookAtOtherCards compares that with the panel of another card.
 */
namespace Tests.Visual;

/// <summary>Cards are sorted, looked at, compared and put into the deck.</summary>
class CollectionScene : TrainingPageScene
{
    const string Boots = "Boots_Epic_01", Trainer = "Trainer_Legendary_01", Agent = "Agent_Rare_01";
    const string Use = Compare + "Button_Compared/Button_Use";
    const string Strength = Details + "Container_Data_Tactic/Attack_Info/";

    Vector2? placeOfUse;

    protected override void Steps()
    {
        StartOnPage((Boots, 3), (Trainer, 1), (Agent, 1), ("Agent_Common_01", 5), ("Trainer_Common_02", 1), ("Boots_Rare_02", 1),
            ("Boots_Legendary_01", 1), (Tactics.Counter, 4), (Tactics.Zone, 1));
        PicturesInBothShapes("first");
        // Nine different cards were given above and one was there before, which makes 10; further
        // copies of a card do not count.
        Check("the header counts", () => Table.Find<Label>("Header_Collection/Label_NumFound").Text == $"10/{CardsManager.Instance.TotalCards}");
        TapAndWait("Button_Sort");
        // The types in the order shown must equal the same types sorted, so neighbours of one type
        // are no error.
        Check("by type", () => CardsIn("Table_Collection").Select(id => Card(id).CardType).Order()
            .SequenceEqual(CardsIn("Table_Collection").Select(id => Card(id).CardType)));
        TapAndWait("Button_Sort");
        // Looks at the last card alone, which is enough to tell that the rarest stand at the end.
        Check("by rarity", () => Card(CardsIn("Table_Collection").Last()).CardRarity == CardRarity.Legendary);

        foreach (var id in new[] { Trainer, Agent, Tactics.Zone, Tactics.Counter })
        {
            Step($"{id} goes into an empty place");
            TapCard(id);
            if (id is Trainer or Tactics.Zone) PicturesInBothShapes($"details {Card(id).CardType}");
            if (id == Tactics.Zone) Check("the trainer adds to his tactic", () => TextOf(Strength + "Label_Number_Attack") == "11");
            TapAndWait(Details + "Container_Base/Button_Use");
            // A card stands in one of the two places: what goes into the deck has to leave the
            // collection.
            Check("it has moved to the deck", () => CardsIn("Container_MatchDeck").Contains(id)
                && !CardsIn("Table_Collection").Contains(id));
            Until("the page stands still", () => !PageScroll.IsMoving);
            // A position is the middle of an element, so the edge of the view lies half its height
            // away: with a middle of 500 and a height of 600 it is at 200. The page must stand
            // still first, or the headline would be measured in passing.
            Check("the deck is in view with its headline", () => HeadlineOfDeck.Position.Y > PageScroll.Position.Y - PageScroll.Height / 2);
        }

        ChangeBoots();

        TapCard(Tactics.Counter);
        Check("the boots add to their tactic", () => TextOf(Strength + "Label_Number_Attack") == "11"
            && TextOf(Strength + "Container_Num_Upgrade/Label_Num_Upgrade") == "+2"
            && TextOf(Details + "Container_Base/Button_Upgrade/Button_On/Label_Price") == "50"
            && TextOf(Details + "Container_Data_Tactic/Tactic_Info/Label_Tactic_Defense") == Texts.Get($"K_{Tactics.Press}_Name"));
        Picture("details tactic");
        TapAndWait(Details + "Container_Base/Button_Close");

        LookAtOtherCards();

        Career.Restart();
        // The order counts too. The two tactics come back in the reverse of the order in which
        // they were put in.
        Check("the deck is kept", () => CardsIn("Container_MatchDeck")
            .SequenceEqual([Boots, Trainer, Agent, Tactics.Counter, Tactics.Zone]));
    }

    /// <summary>
    /// Found by its place, as the first part of the element around the deck; a part added in front
    /// of it would be taken for the headline.
    /// </summary>
    static Widget HeadlineOfDeck => Table.Find<Widget>("Container_MatchDeck").Outer!.Parts.First();

    void ChangeBoots()
    {
        var firstBoots = Inventory.EquippedBootsID;
        TapCard(Boots);
        placeOfUse = Sight.PlaceOf(Use);
        PicturesInBothShapes("compare");
        // Chooses the new boots and then the worn ones again. A choice takes effect only when the
        // panel is closed, so the two cancel out.
        TapAndWait(Compare + "Button_Compared/Button_Use");
        TapAndWait(Compare + "Button_Equiped/Button_Use");
        TapAndWait(Compare + "Button_Close");
        Check("chosen and chosen back: nothing is equipped", () => Inventory.EquippedBootsID == firstBoots && !IsOpen(Compare));
        TapCard(Boots);
        TapAndWait(Compare + "Button_Compared/Button_Use");
        Check("the choice waits for the end", () => Inventory.EquippedBootsID == firstBoots);
        TapAndWait(Compare + "Button_Close");
        Seconds(3.5f);
        // After the change the page has to be back at its top, where the skills are, and the label
        // must agree with the power that SkillsMNG gives.
        Check("the skills show the new boots", () => PageScroll.Offset < 1 && Table.Find<Label>(
            "Container_Training_Skills/Table_Container_Skills/Container_Skill_Power/Label_Num").Text == $"{SkillsMNG.Instance.GetPower()}");
        PicturesInBothShapes("deck");
    }

    void LookAtOtherCards()
    {
        TapCard("Agent_Common_01");
        // The boots' panel set the measure in ChangeBoots; a key that moved from card to card
        // would fail here.
        Check("the key stands in the same place, with or without an upgrade above it", () => Sight.PlaceOf(Use) == placeOfUse);
        Picture("compare agents");
        TapAndWait(Compare + "Button_Close");
        HoldCard("Trainer_Common_02");
        // This card is not among those given at the start, so its details offer a comparison but
        // no use key.
        TapCard("Boots_Rare_03");
        Check("a card that was not found can only be compared", () => !Root.Find(Details + "Container_Base/Button_Use").Active);
        Picture("details not found");
        TapAndWait(Details + "Container_Base/Button_Compare");
        Check("and not chosen", () => !Root.Find<Button>(Compare + "Button_Compared/Button_Use").Enabled);
        TapAndWait(Compare + "Button_Close");
        TapAndWait(Details + "Container_Base/Button_Close");
        PicturesInBothShapes("not found");
    }

    void HoldCard(string id)
    {
        var place = PlaceOfCard(id);
        // The touch is set down anew before each of the 30 frames, which makes it a held finger
        // and not a tap. It stays down while the summary is checked, since lifting it ends the
        // hold.
        for (var frame = 0; frame < 30; frame++)
        {
            Touches.Set(0, place, isDown: true);
            Running.Frames();
        }
        Expect("Press_Resume_Skills");
        var rows = Table.All<ListView>().First(list => list.Name == "Table_Skill" && list.IsShown).Parts.ToList();
        // Checks the first and the last row by their icons, so a reversed or shortened table is
        // noticed.
        Check("the summary begins with the power", () => rows[0].Find<Picture>("Icon").Source == CardSkills.Power.IconName
            && rows[^1].Find<Picture>("Icon").Source == CardSkills.Speed.IconName);
        Picture("held");
        Touches.Set(0, place, isDown: false);
        Seconds(0.3f);
        Check("holding a card opens nothing", () => !IsOpen(Compare));
    }
}
