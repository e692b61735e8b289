/*
 * Adds nothing to Component but a type of its own to look up.
 */
namespace Game.Ui.Events;

[StandIn]
public sealed class RewardsGUI : Component;
