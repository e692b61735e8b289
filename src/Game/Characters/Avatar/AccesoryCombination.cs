namespace Game.Characters;

/// <summary>The names of two hats that are worn as one. The second decides what becomes of the hair.</summary>
public sealed record AccesoryCombination(string Accesory1, string Accesory2);
