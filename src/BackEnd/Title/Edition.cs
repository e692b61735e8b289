namespace BackEnd;

/// <summary>One time that an event is on.</summary>
sealed record Edition(string Id, DateTime Begins, DateTime Ends);
