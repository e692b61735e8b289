namespace Game.Ui.Career;

/// <summary>A flag in the strip of nations whose clubs a player can join.</summary>
public sealed class ButtonNation : Component
{
    [Child("Flag")] readonly Picture flag = null!;
    [Child("Label_Country")] readonly Label label = null!;

    NewCareerGUI? GUINewCareer;
    TransferGUI? GUITransfer;

    public int NationID { get; private set; }

    protected override void Created() => Get<Button>().Tapped += OnClick;

    public void Init(NewCareerGUI owner, int ID)
    {
        GUINewCareer = owner;
        Show(ID);
    }

    public void Init(TransferGUI owner, int ID)
    {
        GUITransfer = owner;
        Show(ID);
    }

    void Show(int ID)
    {
        NationID = ID;
        flag.Source = $"{ID}";
        label.Text = DataManager.Instance.Equipos[ID].ShownName;
    }

    public void OnClick()
    {
        if (GUINewCareer is not null) GUINewCareer.BtNationClick(NationID, Get<Widget>());
        else GUITransfer?.BtNationClick(NationID, Get<Widget>());
    }
}
