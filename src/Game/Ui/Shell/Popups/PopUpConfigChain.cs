namespace Game.Ui.Shell;

static class PopUpConfigChain
{
    /// <summary>Stores a value in a record of a popup, and returns the record for the next setter.</summary>
    public static TConfig With<TConfig, TValue>(this TConfig config, ref TValue field, TValue value)
    {
        field = value;
        return config;
    }
}
