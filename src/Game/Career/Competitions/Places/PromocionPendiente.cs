namespace Game.Career.Competitions;

/// <summary>A team that plays for promotion or its place, and the league that it still belongs to.</summary>
public sealed record PromocionPendiente(int EquipoID, int OrigenID);
