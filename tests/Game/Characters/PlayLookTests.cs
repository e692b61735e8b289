using Game.Testing;
using static Tests.Characters.Studio;

namespace Tests.Characters;

/// <summary>Who wears the user's own name in a play.</summary>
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
