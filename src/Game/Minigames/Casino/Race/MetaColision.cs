namespace Game.Minigames;

/// <summary>The finish line's trigger. It only logs: the FinishJudge decides the race.</summary>
public sealed class MetaColision : Component
{
    protected override void Created() => Get<Collider>().Entered += other =>
    {
        if (other.Object.Tag == "Caballos") Log.Write(CasinoGUI.LogTag, "METAAAAAAAAAAAA");
    };
}
