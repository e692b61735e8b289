/*
 * Has no members of its own; EconomyStandIns adds the energy call as an extension.
 */
namespace Game.Ui.Shell;

[StandIn]
public sealed class ContainerHomeGUI : Component, ISingle;
