namespace Game.Match.Flow;

/// <summary>The boards beside the pitch. Three strips of pictures take turns on them, for as long as the match scene lives.</summary>
public sealed class SideAdverts : Component
{
    /// <summary>A strip has this many pictures, one above the other. The steps are as its painter measured them.</summary>
    static readonly float[] frames = [0, -0.082f, -0.166f, -0.25f, -0.333f, -0.415f, -0.5f, -0.582f, -0.665f, -0.75f, -0.832f, -0.915f];
    const float FirstSeconds = 1, FrameSeconds = 0.1f, HeldSeconds = 2, LastSeconds = 4;
    const int None = -1;

    public Material Carteles { get; set; } = Material.Plain;
    public Texture? FollowPhoto { get; set; }
    public Texture? FollowSocial { get; set; }
    public Texture? OwnBoard { get; set; }

    protected override void Started() => AnimCarteles();
    public void AnimCarteles() => Run(AnimPhotoBoard());

    IEnumerator<Wait> AnimPhotoBoard() => Show(FollowPhoto, held: 5, AnimSocialBoard);
    IEnumerator<Wait> AnimSocialBoard() => Show(FollowSocial, held: None, AnimOwnBoard);
    IEnumerator<Wait> AnimOwnBoard() => Show(OwnBoard, held: 4, AnimPhotoBoard);

    /// <summary>The first picture stands for a second, one may be held, and the last stays longest.</summary>
    IEnumerator<Wait> Show(Texture? strip, int held, Func<IEnumerator<Wait>> next)
    {
        Carteles.Set("_MainTex", strip);
        for (var frame = 0; frame < frames.Length; frame++)
        {
            Carteles.Set("_MainTex_Offset", new Vector2(0, frames[frame]));
            yield return Wait.GameSeconds(frame == 0 ? FirstSeconds : frame == held ? HeldSeconds : frame == frames.Length - 1 ? LastSeconds : FrameSeconds);
        }
        Run(next());
    }
}
