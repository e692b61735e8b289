namespace Game.Testing;

/// <summary>Tears the tireless player out of whatever he is doing. After what happens instead, he has only his habits to go by.</summary>
sealed class Interruption(Action instead) : Exception
{
    public Action Instead => instead;
}
