namespace Game.Career.Competitions;

/// <summary>A continent and its football federation.</summary>
public sealed record Continente(int ID, string Nombre, string TLA, string Gentilicio, string Federacion, string FederacionTLA, int Fuerza);
