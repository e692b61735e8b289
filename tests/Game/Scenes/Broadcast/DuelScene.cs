/*
 * Plays two chances in which tactic cards are shown, and takes pictures of each verdict. Steps
 * deals the cards to both sides first; Begin moves the match clock on and starts a chance, and
 * Finish waits for its verdict. Finish returns only when the card panels have gone, so the second
 * chance starts on a clear screen.
 */
using Tests.Broadcast;

namespace Tests.Visual;

/// <summary>A duel of tactic cards that is won with every bonus, and one that is lost without a card.</summary>
sealed class DuelScene : VisualScene
{
    protected override void Steps()
    {
        Use(new MatchDay());
        MatchDay.Equip(Tactics.Counter, level: 3);
        // Boots and trainer are given the same tactic as the card above, so that their bonuses go
        // to it.
        MatchDay.Equip("Boots_Rare_01", level: 2, Tactics.Counter);
        MatchDay.Equip("Trainer_Epic_01", level: 4, Tactics.Counter);
        MatchINFO.enemyDefenseTacticData = MatchDay.RivalCard(Tactics.Press, level: 7);
        MatchINFO.enemyAttackTacticData = MatchDay.RivalCard(Tactics.Possession, level: 4);

        Begin(new PlayerChance_Predefined("behind-the-line", SCSequenceDifficulty.NORMAL));
        MatchDay.Hud.ShowTacticsPopUp(playerAttacks: true);
        Seconds(1.5f);
        Picture("the cards");
        Finish("K_Success", "won");
        VuruduCore.StopSequence();

        Begin(new AutoplayChance_Goal(showTactics: true));
        Finish("K_Failed", "lost");
    }

    void Begin(BaseChance chance)
    {
        MatchINFO.Time += 27;
        // What the chance reports to its callback is ignored; Finish reads the verdict off the
        // screen instead.
        MatchDay.Match.Run(chance.Execute(_ => { }));
        Seconds(0.2f);
    }

    void Finish(string verdict, string picture)
    {
        Expect(Texts.Get(verdict));
        Seconds(0.35f);
        Picture(picture);
        Resize(1280, 720);
        Picture($"{picture} wide");
        // Back to the tall shape before the wait, so the last picture can be compared with the
        // first.
        Resize(540, 960);
        Until("the panel has gone", () => !Scenes.Root.All<MatchTacticCardGUI>().Any());
        Seconds(0.2f);
        Picture($"{picture} and gone");
    }
}
