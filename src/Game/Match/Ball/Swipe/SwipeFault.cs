namespace Game.Match.Ball;

/// <summary>Why a swipe did not count. Each has a text, "K_Swipe_" and its name.</summary>
public enum SwipeFault { BesideBall, Scribble, TooShort, TooFar, OutsideZone, PassFirst }
