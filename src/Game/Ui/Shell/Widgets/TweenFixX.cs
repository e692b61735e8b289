namespace Game.Ui.Shell;

/// <summary>Lets the move tween beside it begin where its object really is.</summary>
public sealed class TweenFixX : Component
{
    protected override void Enabled() => Run(TakePlace());

    IEnumerator<Wait> TakePlace()
    {
        yield return Wait.EndOfFrame;
        Get<MoveTween>().From = Object.LocalPosition;
    }
}
