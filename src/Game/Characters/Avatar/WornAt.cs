namespace Game.Characters;

/// <summary>The places at which the avatar wears one piece each.</summary>
public enum WornAt { Hat, Hair, FacialHair, Shirt, Pants, Shoes }
