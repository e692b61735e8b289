namespace BackEnd;

/// <summary>What can go wrong with a service far away. Testers and authors switch it on.</summary>
public sealed class Faults
{
    /// <summary>Seconds until an answer comes.</summary>
    public float Delay { get; set; }
    /// <summary>Every question fails with this number. 0 stands for none.</summary>
    public int Error { get; set; }
    /// <summary>Only questions whose operation or arguments contain this text fail with the error.</summary>
    public string Only { get; set; } = "";
    /// <summary>Questions are heard and done, but the answers get lost.</summary>
    public bool LosesAnswers { get; set; }

    public bool IsAway
    {
        get => Error == ServiceError.Unavailable;
        set => Error = value ? ServiceError.Unavailable : 0;
    }
}
