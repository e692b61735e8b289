namespace Game.Ui.Shell;

/// <summary>Switches between pages called "Data_X", each behind a tab "Tab_X" with the marks "Tab_On_X" and "Tab_Off_X".</summary>
public static class TabbedPages
{
    /// <param name="chosen">A name that is not among the pages hides them all.</param>
    public static void Show(SceneObject panel, IEnumerable<string> pages, string? chosen)
    {
        foreach (var page in pages)
        {
            panel.Find($"Tab_{page}/Tab_On_{page}").Active = panel.Find($"Data_{page}").Active = page == chosen;
            panel.Find($"Tab_{page}/Tab_Off_{page}").Active = page != chosen;
        }
    }
}
