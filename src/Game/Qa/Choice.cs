namespace Game.Qa;

/// <summary>A row of a form that shows one of some values. A tap opens them all as a list.</summary>
sealed class Choice<T>
{
    readonly Button row;
    readonly Func<T, string> nameOf;
    IReadOnlyList<T> options = [];

    /// <summary>Raised when the player has chosen, not when code offers other values.</summary>
    public Signal Chosen = new();

    public Choice(Button row, Func<T, string> nameOf)
    {
        this.row = row;
        this.nameOf = nameOf;
        row.Tapped += OpenList;
    }

    public T Value { get; private set; } = default!;

    public void Offer(IEnumerable<T> values, int first = 0)
    {
        options = [.. values];
        row.Enabled = options.Count > 1;
        Show(options[first]);
    }

    public void Show(T value)
    {
        Value = value;
        row.Find<Label>("Label_Value").Text = nameOf(value);
    }

    void OpenList()
    {
        var popup = (Widget)row.Root!.Widgets.Add(Template.Find("ChoiceList"));
        popup.Find<Label>("Label_Title").Text = row.Find<Label>("Label_Caption").Text;
        popup.Find<Button>("Button_Cancel").Tapped += popup.Leave;
        popup.Find<ListView>("ScrollView/List").Fill(options, (line, option) =>
        {
            var button = (Button)line;
            button.Find<Label>("Label_Option").Text = nameOf(option);
            button.Selected = Equals(option, Value);
            button.Tapped.Set(() =>
            {
                popup.Leave();
                Show(option);
                Chosen.Raise();
            });
        });
        popup.Root!.Arrange();
        var scroll = popup.Find<Scroll>("ScrollView");
        var chosen = popup.All<Button>().FirstOrDefault(line => line.Selected);
        if (chosen is not null) scroll.GoTo(chosen.Area.MidY - scroll.Area.Height / 2, smooth: false);
    }
}
