/*
 * Answers a request for an avatar with a child object under the given anchor, and takes boots
 * without applying them.
 */
namespace Game.Characters;

[StandIn]
public sealed class Avatar3DMNG
{
    public static Avatar3DMNG Instance { get; } = new();

    /// <summary>
    /// Only the anchor is read; rival, side and idle number do not change the result.
    /// </summary>
    public SceneObject PlaceVuruduAvatarPrematch(SceneObject anchor, EquipoBase rival, bool isOpponent, int idle) => anchor.Add("Footballer");

    public static void SetBoots(SceneObject avatar, Material boots) { }
}
