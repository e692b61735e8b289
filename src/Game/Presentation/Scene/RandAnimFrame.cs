namespace Game.Presentation;

/// <summary>Lets each figure in the background do something else.</summary>
public sealed class RandAnimFrame : Component
{
    const int TORSO_PROBABILITY = 70, HEAD_PROBABILITY = 30;
    static readonly string[] torso = ["CalentamientoManos", "EsperaNormal01", "Andar_Aplaudir", "Andar_Estirar"];
    static readonly string[] head = ["EsperaNormal02", "Andar_Mirar"];

    /// <summary>When set, the figures only walk.</summary>
    public bool MuteExtraAnims;

    protected override void Started() => RandomAnims();

    public void RandomAnims()
    {
        var animator = Get<Animator>();
        animator.Play("Walk", Dice.Fraction());
        if (MuteExtraAnims) return;
        var forTorso = Dice.Whole(0, 100);
        var forHead = Dice.Whole(0, 100);
        if (forTorso <= TORSO_PROBABILITY) animator.Play(GetRandomTorsoAnim(), Dice.Fraction());
        if (forHead <= HEAD_PROBABILITY) animator.Play(GetRandomHeadAnim(), Dice.Fraction());
    }

    static string GetRandomTorsoAnim() => Dice.Pick(torso);
    static string GetRandomHeadAnim() => Dice.Pick(head);
}
