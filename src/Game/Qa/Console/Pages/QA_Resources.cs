namespace Game.Qa;

/// <summary>It has no options yet.</summary>
public sealed class QA_Resources : SROptionsBase;
