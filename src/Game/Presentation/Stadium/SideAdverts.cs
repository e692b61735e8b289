namespace Game.Presentation;

/// <summary>The boards beside the pitch. Three strips of pictures take turns on them, for as long as the match scene lives.</summary>
public sealed class SideAdverts : Component
{
    const float FirstSeconds = 1, FrameSeconds = 0.1f, HeldSeconds = 2, LastSeconds = 4;

    /// <summary>Where each of a strip's pictures begins, as a share of its height, counted downwards.</summary>
    static readonly float[] offsets = [0, -0.082f, -0.166f, -0.25f, -0.333f, -0.415f, -0.5f, -0.582f, -0.665f, -0.75f, -0.832f, -0.915f];

    /// <summary>The material that the boards share.</summary>
    public Material Carteles { get; set; } = null!;
    public Texture? FollowPhoto { get; set; }
    public Texture? FollowSocial { get; set; }
    public Texture? OwnBoard { get; set; }

    protected override void Started()
    {
        foreach (var strip in new[] { FollowPhoto, FollowSocial, OwnBoard }.OfType<Texture>()) Drawing.Now?.Prepare(strip);
        AnimCarteles();
    }

    public void AnimCarteles() => Run(AnimPhotoBoard());

    IEnumerator<Wait> AnimPhotoBoard() => Show(FollowPhoto, heldFrame: 5, next: AnimSocialBoard);
    IEnumerator<Wait> AnimSocialBoard() => Show(FollowSocial, heldFrame: null, next: AnimOwnBoard);
    IEnumerator<Wait> AnimOwnBoard() => Show(OwnBoard, heldFrame: 4, next: AnimPhotoBoard);

    IEnumerator<Wait> Show(Texture? strip, int? heldFrame, Func<IEnumerator<Wait>> next)
    {
        Carteles.Set("_MainTex", strip);
        for (var frame = 0; frame < offsets.Length; frame++)
        {
            Carteles.Set("_MainTex_Offset", new Vector2(0, offsets[frame]));
            yield return Wait.GameSeconds(frame == heldFrame ? HeldSeconds : SecondsOf(frame));
        }
        Run(next());
    }

    static float SecondsOf(int frame)
    {
        if (frame == 0) return FirstSeconds;
        return frame == offsets.Length - 1 ? LastSeconds : FrameSeconds;
    }
}
