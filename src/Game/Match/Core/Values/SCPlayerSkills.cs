namespace Game.Match.Core;

/// <summary>Skills of the user's footballer in a play, each from 0 to 1.</summary>
public record struct SCPlayerSkills(float Shoot, float Effect, float Freekicks, float Anticipation, float Speed);
