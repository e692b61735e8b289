namespace Game.Match.Ball;

/// <summary>A second ball, for debugging a flight. At its first hard contact it takes the real ball's recorded bounce.</summary>
public sealed class BallDummy : Component
{
    const float NetKeeps = 0.09f;

    bool firstCol = true;

    protected override void Created() => Get<Collider>().Touched += OnContact;
    protected override void Enabled() => firstCol = true;

    void OnContact(Contact contact)
    {
        var body = Get<Body>();
        var tag = contact.Other.Object.Tag;
        if (tag == TAGS.TAG_NET_COL) body.Velocity *= NetKeeps;
        if (tag is TAGS.TAG_NET_COL or TAGS.TAG_GROUND) return;
        SCEvents.Notify(SCEventTypes.BallCollidedPost);
        if (!firstCol) return;
        firstCol = false;
        body.Halt();
        Object.Position = BallSim.LastBouncePos ?? Object.Position;
        body.ChangeVelocityNextStep(BallSim.LastBounceVel ?? Vector3.Zero);
    }
}
