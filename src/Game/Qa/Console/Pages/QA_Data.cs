namespace Game.Qa;

/// <summary>The name of the running play, and a test of the crash log.</summary>
public sealed class QA_Data : SROptionsBase
{
    [Category("DATA"), DisplayName("Ver jugada cargada")]
    public bool ShowSequence
    {
        get;
        set
        {
            Store(ref field, value);
            if (value) ShowLastLoadedSequence.Enable();
            else ShowLastLoadedSequence.Disable();
        }
    }

    public void CrashlyticsException() => KamunoCrashlytics.Log(new Exception(), "Test Crashlytics", [null]);
}
