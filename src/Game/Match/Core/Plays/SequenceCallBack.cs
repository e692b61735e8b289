namespace Game.Match.Core;

/// <summary>Hears how a play or a cut scene ended.</summary>
public delegate void SequenceCallBack(SCSequenceResult result);
