namespace Game.Minigames;

/// <summary>One horse of one race.</summary>
public sealed class Caballo(string name, int fuerza, int posicion, float velocidad, int id)
{
    public const int InARace = 6, MostStrength = 5;
    const float LeastSpeed = 9;

    public string Name { get; set; } = name;
    /// <summary>Strength, from 1.</summary>
    public int Fuerza { get; set; } = fuerza;
    /// <summary>Its rank at this moment. 1 leads.</summary>
    public int Posicion { get; set; } = posicion;
    /// <summary>Metres in a second of game time.</summary>
    public float Velocidad { get; set; } = velocidad;
    /// <summary>Its number, from 1.</summary>
    public int ID { get; set; } = id;

    /// <summary>Sets the speed four times, and returns the seconds in between. Strength only widens what luck may give.</summary>
    public IEnumerable<float> ChangesOfPace()
    {
        var isStrong = Fuerza >= 4;
        Velocidad = Dice.Between(LeastSpeed, 9.2f);
        yield return 3;
        Velocidad = isStrong ? Dice.Between(9.2f, 9.8f) : Dice.Between(LeastSpeed, 9.5f);
        yield return Dice.Whole(2, 8);
        Velocidad += Dice.Between(0, isStrong ? 1.2f : Fuerza > 1 ? 1.1f : 1);
        yield return Dice.Whole(3, 10);
        Velocidad += Dice.Between(0, isStrong ? 1.5f : Fuerza == 3 ? 1.2f : 1.1f);
    }
}
