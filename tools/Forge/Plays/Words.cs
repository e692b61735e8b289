namespace Forge.Plays;

/// <summary>Goes through the rest of a line, word by word.</summary>
sealed class Words(Outline line, int next)
{
    public bool HasMore => line.Has(next);
    public bool NumberFollows => line.IsNumber(next);

    public string? Next() => HasMore ? line.Words[next++] : null;
    public string Word(string what) => line.Word(next++, what);
    public float Number() => line.Number(next++);
    public Vector2 Place() => new(Number(), Number());
    public ContentException Fault(string what) => line.Fault(what);
}
