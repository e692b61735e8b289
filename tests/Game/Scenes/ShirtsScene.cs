/*
 * Dresses two teams through the game's own clothes and texture code, stands footballers in a
 * studio row and takes pictures of them. The row is shared and grows: ShowNames fills it,
 * ShowEverybody adds three other models to its end, and ShowPatterns dresses the figure at index 9
 * again and again. The three must run in this order, because the later ones count on those
 * indices.
 */
using Game.Testing;
using Tests.Characters;
using static Tests.Characters.Studio;

namespace Tests.Visual;

/// <summary>Everybody who is on a pitch, all shirt patterns, and a team's names from behind.</summary>
sealed class ShirtsScene : VisualScene
{
    Studio studio = null!;

    protected override void Steps()
    {
        studio = Use(new Studio());
        Resize(1500, 760);
        var teams = TryoutTeams.Dress(default);
        Kits.SetFriendClothes(teams.friendShirtColor1, teams.friendShirtColor2, teams.friendPantsColor, teams.friendClothesType);
        Kits.SetEnemyClothes(teams.enemyShirtColor1, teams.enemyShirtColor2, teams.enemyPantsColor, teams.enemyClothesType);
        Configurer.ConfigureAllyShields(teams.friendShield, random: true);
        Configurer.ConfigureEnemyShields(teams.enemyShield, random: true);
        Configurer.SetBootsTextures();
        // This has to come before ShowNames, which takes a back from AllyShirtNameTextures for
        // each footballer. The other team gets empty lists, as its backs are not pictured.
        Configurer.RenderNamesAndNumbers(teams.PlayerTeamNames, teams.PlayerTeamNumbers, [], [], teams.PlayerTeamAspectId, 0);

        ShowNames(teams.PlayerTeamAspectId);
        ShowEverybody();
        ShowPatterns(teams);
    }

    void ShowNames(int team)
    {
        foreach (var (role, back) in Configurer.AllyShirtNameTextures.Index())
        {
            var footballer = studio.Stand(turn: 180);
            Looks.ChangeHairAndFacialHairAgent(footballer, team, role);
            Configurer.SetPlayerName(footballer, back);
            Configurer.SetRandomBoots(footballer);
        }
        Seconds(0.5f);
        studio.LookAtRow(first: 0, count: 10);
        Picture("ten names");
    }

    void ShowEverybody()
    {
        // The last of the ten footballers turns from his back to nearly his front, as the next
        // picture starts at index 8 and shows him beside the new models at 10, 11 and 12.
        studio.Row[9].Rotation = Turn.Degrees(0, 200, 0);
        // Arguments are evaluated from left to right, so Row.Count already includes the figure
        // just added: 11, 12 and 13.
        foreach (var (model, turn) in new[] { ("EnemyModel", -60), ("GoalkeeperModel", 10), ("RefereeModel", -15) })
            Looks.ChangeHairAndFacialHairAgent(studio.Stand(model, turn), teamID: 20, rol: studio.Row.Count);
        Seconds(0.5f);
        studio.LookAtRow(first: 8, count: 5);
        Picture("everybody");
    }

    void ShowPatterns(SCSequenceConfig teams)
    {
        Resize(300, 480);
        foreach (var pattern in Enum.GetValues<SCTypes.TipoEquipacion>())
        {
            Step($"{pattern}");
            // The colours stay the same and the pattern alone changes, on a footballer who is
            // already standing.
            Kits.SetFriendClothes(teams.friendShirtColor1, teams.friendShirtColor2, teams.friendPantsColor, pattern);
            studio.LookAt(studio.Row[9].Position + new Vector3(0, 1.2f, 0), metres: 1.3f);
            Picture($"pattern {pattern}");
        }
    }
}
