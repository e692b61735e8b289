namespace Game.Minigames;

/// <summary>Ranks the horses of one race, and notes the order in which they reach the line.</summary>
public sealed class FinishJudge(IReadOnlyList<Caballo> horses)
{
    /// <summary>Along the racecourse's own x.</summary>
    public const float Line = 169.5231f;

    readonly int[] places = new int[Caballo.InARace];
    int crossed;

    /// <summary>Each horse's final place, or 0 until it has crossed the line.</summary>
    public IReadOnlyList<int> Places => places;
    public bool HaveAllCrossed => crossed == places.Length;

    /// <param name="noses">Where each horse is along the racecourse's x.</param>
    public void Watch(ReadOnlySpan<float> noses)
    {
        VerificarPosiciones(noses);
        GuardarPosicionesTemp(noses);
    }

    /// <summary>Horses that are exactly level share the worse rank.</summary>
    void VerificarPosiciones(ReadOnlySpan<float> noses)
    {
        for (var horse = 0; horse < noses.Length; horse++)
        {
            horses[horse].Posicion = noses.Length;
            foreach (var other in noses)
                if (other < noses[horse]) horses[horse].Posicion--;
        }
    }

    /// <summary>
    /// Gives each horse that has crossed the best place that is still free, even if it has since overtaken an earlier one. Only leaders
    /// in a dead heat keep their shared rank: then nobody has won.
    /// </summary>
    void GuardarPosicionesTemp(ReadOnlySpan<float> noses)
    {
        for (var rank = 1; rank <= noses.Length; rank++)
        {
            var areLeaders = crossed == 0;
            for (var horse = 0; horse < noses.Length; horse++)
            {
                if (horses[horse].Posicion != rank || places[horse] != 0 || noses[horse] < Line) continue;
                crossed++;
                places[horse] = areLeaders ? rank : crossed;
            }
        }
    }
}
