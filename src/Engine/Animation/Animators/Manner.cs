namespace Engine.Animation;

/// <summary>What makes one body's steps and gestures differ from another's, in the states that are marked as varied.</summary>
/// <param name="seed">0 to 1.</param>
readonly struct Manner(float seed)
{
    /// <summary>Shares by which one body's steps and gestures can be quicker or slower than another's.</summary>
    const float StepVariety = .06f, GestureVariety = .12f;

    // These use later digits of the seed, so that they vary independently of the tempo.
    float HeadStart => Fraction(seed * 7);
    bool PrefersOtherSide => Fraction(seed * 50) > .5f;

    /// <summary>Derives a manner from where a body stands at first: it is the same in every run, and draws nothing from Dice.</summary>
    public static Manner At(Vector3 place) => new(Fraction(Vector3.Dot(place, new(.618f, 0, .377f))));

    /// <summary>The phase at which the clips are shown. In a varied loop each body has a head start of its own.</summary>
    public float Shown(MachineState state, float phase) => state is { Varied: true, Loops: true } ? phase + HeadStart : phase;

    public float Tempo(MachineState state) => state.Varied ? 1 + (2 * seed - 1) * (state.Loops ? StepVariety : GestureVariety) : 1;

    /// <summary>Whether this body makes a gesture with the other side.</summary>
    public bool Mirrors(MachineState state) => state is { Varied: true, Loops: false } && PrefersOtherSide;

    static float Fraction(float number) => number - MathF.Floor(number);
}
