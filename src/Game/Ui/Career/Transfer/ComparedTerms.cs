namespace Game.Ui.Career;

/// <summary>The contract in force beside a new one.</summary>
public sealed class ComparedTerms : Component
{
    const string BetterColor = "#159A3CFF", WorseColor = "#AB1111FF";

    public void Show(Terms inForce, Terms offered)
    {
        ShowRow("Salary", inForce.Salary, offered.Salary);
        ShowRow("Goals", inForce.Goals, offered.Goals);
        ShowRow("Assits", inForce.Assists, offered.Assists);
    }

    void ShowRow(string row, int inForce, int offered)
    {
        Find<Label>($"Base_Row_{row}/Label_{row}_Num_Current").Text = $"{inForce}";
        var label = Find<Label>($"Base_Row_{row}/Label_{row}_Num");
        label.Text = $"{offered}";
        label.Tint = offered == inForce ? null : (Tone?)Colors.GetColor(offered > inForce ? BetterColor : WorseColor);
    }
}
