namespace Game.Presentation;

/// <summary>Lets an animation play the halo of a box.</summary>
public sealed class PlayParticulas : Component
{
    public void PlayBoxParticles() => Find<Particles>("EfectoHalosGrande").Play();
}
