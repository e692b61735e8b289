using static Game.Economy.ChallengeInfoState;

namespace Game.Characters;

/// <summary>Draws the shirt icon of one side of a fixture into a texture.</summary>
public sealed class TShirtRT_Generator : Component
{
    const int Pixels = 256;
    const float DelaySeconds = 0.1f;
    /// <summary>White and black shirts stand out from it.</summary>
    static readonly SKColor ground = new(82, 94, 160);

    readonly Material colors = new("plain");

    public PaintedTexture TargetTexture { get; set; } = Blank();
    public bool isHome { get; set; } = true;
    /// <summary>The shirt image that was drawn last.</summary>
    public string Sprite { get; private set; } = ShirtPatterns.SpriteOf(SCTypes.TipoEquipacion.Lisa);

    public static PaintedTexture Blank() => new(Pixels, Pixels, _ => { });

    public IEnumerator<Wait> RenderTShirt(Encuentro encuentro)
    {
        yield return Wait.GameSeconds(DelaySeconds);
        var id = isHome ? encuentro.EquipoLocalID : encuentro.EquipoVisitanteID;
        if (DataManager.Instance.FindTeam(id) is { } team)
        {
            Sprite = MaterialsMNG.Instance.GetSpriteTShirt(team.TipoEquipacion);
            SettingsColors(colors, id, isHome);
        }
        else Debugger.LogError("MATCH", $"Not found team with id {id}");
        yield return Wait.EndOfFrame;
        var motif = new Motif(Sprite.Split(' ')[1..], GameContent.Layouts.Theme, colors);
        TargetTexture.Repaint(canvas =>
        {
            canvas.Clear(ground);
            ShirtArt.Paint(canvas, new(0, 0, Pixels, Pixels), motif);
        });
    }

    /// <summary>The kit that the side will wear. The menus of a challenge show each team in its home colours instead.</summary>
    public void SettingsColors(Material matTShirt, int idTeam, bool isLocal)
    {
        var kits = MaterialsMNG.Instance;
        if (IsChallengeState(ChallengeState.MatchChallengeMenu) || IsChallengeState(ChallengeState.RefleshChallengeMenu))
            kits.SetTShirtSpriteManually(idTeam, matTShirt);
        else
            matTShirt.TakeValues(isLocal ? kits.matTShirtSpriteHome : kits.matTShirtSpriteAway);
    }
}
