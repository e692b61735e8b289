namespace Engine;

/// <summary>The numbers of an account service's errors. Named functions add their own refusals, below 1000.</summary>
public static class ServiceError
{
    public const int Unavailable = 1123;
    /// <summary>The service's disk is full or locked. Nothing was changed.</summary>
    public const int DiskRefuses = 1124;
    public const int NoAccount = 1201;
    public const int NotLoggedIn = 1202;
    public const int UnknownOperation = 1203;
    public const int UnknownFunction = 1204;
    /// <summary>Missing, of the wrong kind, or out of range.</summary>
    public const int WrongArguments = 1205;
    /// <summary>The service itself has failed. Nothing was changed.</summary>
    public const int Broken = 1206;

    /// <summary>Nothing is wrong with the question: it can be asked again later.</summary>
    public static bool CanPass(int error) => error is Unavailable or DiskRefuses;
}
