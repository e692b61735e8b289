using Game.Testing;
using Tests.Broadcast;
using Tests.Match.Ai;
using static Tests.Characters.Studio;

namespace Tests.Characters;

/// <summary>Who wears which name in a play.</summary>
public class PlayLookTests
{
    static IEnumerable<SceneObject> NamedAsUser() => SequenceMNG.Instance.AttackAgents.Concat(SequenceMNG.Instance.DefenseAgents)
        .Where(agent => KitOf(agent).Texture("_NameTex") == SCPublicParams.Instance.PLAYER_NAME);

    [Fact]
    public void Only_the_users_footballer_does_and_printing_it_changes_no_other_shirt()
    {
        using var play = new PlayTry();
        play.Launch(StoredPlay.Named("behind-the-line").Request());
        play.Continue();
        var others = Configurer.AllyShirtNameTextures.Select(PixelsOf).ToList();
        var before = PixelsOf(SCPublicParams.Instance.PLAYER_NAME);

        Configurer.SetPlayerAgentNameAndNumber("Marsh", 23);

        Assert.Same(SequenceMNG.Instance.PlayerAgent, Assert.Single(NamedAsUser()));
        Assert.NotEqual(before, PixelsOf(SCPublicParams.Instance.PLAYER_NAME));
        Assert.Equal(others, Configurer.AllyShirtNameTextures.Select(PixelsOf));
    }

    [Fact]
    public void A_shirt_stays_with_its_side_and_its_look_whoever_attacks_and_in_every_cut_scene()
    {
        using var day = new MatchDay();
        HashSet<(Texture Shirt, string Look)> seen = [];
        void Note(IEnumerable<SceneObject> side, PaintedTexture[] itsShirts)
        {
            foreach (var man in side.Except(NamedAsUser()))
            {
                var shirt = KitOf(man).Texture("_NameTex")!;
                Assert.Contains(shirt, itsShirts);
                seen.Add((shirt, string.Join(" ", HairOf(man).Select(hair => $"{hair.Object.Name} {hair.Material!.Color("_Color")}"))));
            }
        }

        foreach (var (name, isOurs) in new[] { ("parked-bus", true), ("turn-and-shoot", false) })
        {
            var isLoaded = Pitch.Count(SCEventTypes.SequenceLoaded);
            var request = StoredPlay.Named(name).Request();
            (request.PlayerTeamAspectId, request.EnemyTeamAspectId) = (MatchINFO.GetPlayerTeamId(), MatchINFO.GetEnemyTeamId());
            VuruduCore.LaunchSequence(request, _ => { });
            day.Game.Until(() => isLoaded() > 0);
            Note(SequenceMNG.Instance.AttackAgents, isOurs ? Configurer.AllyShirtNameTextures : Configurer.OpponentShirtNameTextures);
            Note(SequenceMNG.Instance.DefenseAgents, isOurs ? Configurer.OpponentShirtNameTextures : Configurer.AllyShirtNameTextures);
            VuruduCore.StopSequence();
        }
        foreach (var type in new[] { SCTransitionType.StartMatch, SCTransitionType.MatchEndDraw })
        {
            var endings = day.Endings;
            day.Launch(type);
            Note(CutScene.CastOf(MatchDay.CutScenes, CutScene.Ally), Configurer.AllyShirtNameTextures);
            Note(CutScene.CastOf(MatchDay.CutScenes, CutScene.Enemy), Configurer.OpponentShirtNameTextures);
            day.Game.Until(() => day.Endings > endings, atMostSeconds: 20);
        }

        Assert.All(seen.GroupBy(one => one.Shirt), looks => Assert.Single(looks));
    }

    [Fact]
    public void A_goalkeeper_has_a_name_which_he_keeps_from_play_to_play()
    {
        using var play = new PlayTry();
        byte[] BackIn(SCSequenceConfig request)
        {
            VuruduCore.StopSequence();
            play.Launch(request);
            play.Continue();
            return PixelsOf(KitOf(SequenceMNG.Goalkeeper.Find("Jugador")).Texture("_NameTex"));
        }
        var request = StoredPlay.Named("spot-kick").Request();
        var back = BackIn(request);
        Assert.Equal(back, BackIn(StoredPlay.Named("tap-in").Request()));
        Assert.NotEqual(back, BackIn(request with { EnemyTeamAspectId = 15 }));
    }

    [Fact]
    public void Nobody_does_when_the_rival_attacks_and_the_goalkeeper_has_the_users_crest()
    {
        using var play = new PlayTry();
        play.Launch(StoredPlay.ReadAll().First(stored => stored.IsAutomatic).Request());
        play.Game.Until(() => SequenceMNG.InstanceOrNone is { AttackAgents.Count: > 0 });
        Assert.Empty(NamedAsUser());
        Assert.Same(Material.Globals.Texture("_AllyDetailTex"), KitOf(SequenceMNG.Goalkeeper.Find("Jugador")).Texture("_CrestTex"));
    }
}
