namespace Game.Testing;

/// <summary>When the social tab warns him, he watches a video for whoever has the mark.</summary>
sealed class MendsRelationships : Errand
{
    public override bool IsDue(Person person) => person.Sees("Button_Social/Notification") && RelacionesMNG.Instance.CheckPlayRelacion();

    public override void Do(Person person)
    {
        person.Tap("Container_Resp/Button_Social");
        person.Pause(1);
        var attempts = RelacionesMNG.Instance.GetRemainingSocialAttempts();
        if (person.Find("Button_PlayVideo").OfType<Button>().LastOrDefault(IsNeeded) is not { } video) return;
        person.Tap(video);
        person.Until("the video is over", () => RelacionesMNG.Instance.GetRemainingSocialAttempts() < attempts);
    }

    static bool IsNeeded(Button video) =>
        video.Find("Button_On").Active && video.AboveOrNone<ProgressBarUpdater>()?.Object.Find("Notification").Active == true;
}
