using Tests.Characters;
using static Game.Match.Core.SCTypes.TipoEquipacion;
using static Tests.Characters.Studio;

namespace Tests.Visual;

/// <summary>The kit button, pressed four times: footballers and icons change together, and come back to the first kits.</summary>
sealed class KitCasesScene : VisualScene
{
    protected override void Steps()
    {
        var studio = Use(new Studio());
        var home = Club(1, "Crimson White", "Navy Gold", RayasVerticales);
        var visitors = Club(2, "Red Black", "White Green", LineaDiagonal);
        Fixture(home.ID, visitors.ID, users: home.ID);
        Looks.SetAgentRandomStyle(studio.Stand(turn: -15), home.ID, randomRol: false);
        Looks.SetAgentRandomStyle(studio.Stand("EnemyModel", turn: 15), visitors.ID, randomRol: false);
        var icons = Scenes.Active.Add("KitIcons");
        ShowIcon(icons.Find<Picture>("Home"), home, Kits.matTShirtSpriteHome);
        ShowIcon(icons.Find<Picture>("Away"), visitors, Kits.matTShirtSpriteAway);
        studio.LookAt(new(MetresApart / 2, 1.15f, 0), metres: 3);

        Kits.ChangeEquipacion(0, IsNextMatch: false);
        var first = Shirts();
        for (var press = 1; press <= 4; press++)
        {
            Seconds(0.2f);
            Picture($"case {Kits.CasosEquipacion}");
            Check("the icons match the kits", () => Shirts() == (Kits.matTShirtSpriteHome.ColorA, Kits.matTShirtSpriteAway.ColorA));
            Kits.ChangeEquipacion(Kits.GetCasesChangeEquipacion(), IsNextMatch: false);
            Check("only the fourth press brings back the first kits", () => Shirts() == first == (press == 4));
        }
    }

    static (SKColorF, SKColorF) Shirts() => (KitGlobals.Friend.FirstColor, KitGlobals.Enemy.FirstColor);

    static void ShowIcon(Picture icon, EquipoBase team, Material colors)
    {
        icon.Source = Kits.GetSpriteTShirt(team.TipoEquipacion);
        icon.Material = colors;
    }
}
