/*
 * Accepts the end of forced shopping and keeps no state for it.
 */
namespace Game.Career.Messages;

[StandIn]
public sealed class MessagesMNG : Component, ISingle
{
    public void UnsetForcedShopping() { }
}
