namespace Game.Presentation;

/// <summary>Plays an effect when something leaves this place.</summary>
public sealed class ParticlesOnTrigger : Component
{
    /// <summary>It happens only once.</summary>
    public bool disableColliderAfterTriggering = true;
    public Particles? particles;

    protected override void Started()
    {
        particles = Object.All<Particles>().FirstOrDefault();
        Get<Collider>().Left += _ => OnTriggerExit();
    }

    void OnTriggerExit()
    {
        if (!particles.Exists()) return;
        particles.Play();
        if (disableColliderAfterTriggering && GetOrNone<BoxCollider>() is { } box) box.IsEnabled = false;
    }
}
