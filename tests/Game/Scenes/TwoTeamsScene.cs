using static Tests.Characters.Studio;

namespace Tests.Visual;

/// <summary>Both teams, the goalkeeper and the referee can be told apart in a play.</summary>
sealed class TwoTeamsScene : VisualScene
{
    protected override void Steps()
    {
        Play("behind-the-line");
        var play = SequenceMNG.Instance;
        var referee = Scenes.Root.All<Referee>().Single().Object;
        Check("the user's side wears his kit", () => play.AttackAgents.All(agent => KitOf(agent).Name == "AllyKit"));
        Check("the rivals wear theirs", () => play.DefenseAgents.All(agent => KitOf(agent).Name == "EnemyKit"));
        Check("the goalkeeper has his own", () => KitOf(SequenceMNG.Goalkeeper.Find("Jugador")).Name == "GoalkeeperKit");
        Check("the referee is on the pitch", () => referee.ActiveInHierarchy && KitOf(referee).Name == "RefereeKit");
        var backs = play.AttackAgents.Concat(play.DefenseAgents).Select(agent => KitOf(agent).Texture("_NameTex")).ToList();
        Check("everybody has a back of his own", () => !backs.Contains(null) && backs.Distinct().Count() == backs.Count);
        Seconds(1);
        Picture("time stands still");
        Resize(1280, 720);
        Seconds(1);
        Picture("with the referee");
    }
}
