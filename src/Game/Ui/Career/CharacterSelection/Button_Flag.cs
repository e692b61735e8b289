namespace Game.Ui.Career;

/// <summary>One nation that a new footballer can come from.</summary>
public sealed class Button_Flag : Component
{
    [Child("State_Selected")] readonly SceneObject stateSelected = null!;
    [Child("Icon_Flag")] readonly Picture flag = null!;
    [Child("Label_K_Nation")] readonly Label label = null!;

    ZVCharacterSelectionGUI screen = null!;

    public int NationID { get; private set; }

    protected override void Created() => Get<Button>().Tapped += OnClick;

    public void Init(ZVCharacterSelectionGUI owner, int nationID)
    {
        (screen, NationID) = (owner, nationID);
        flag.Source = $"{nationID}";
        label.Key = DataManager.Instance.Equipos[nationID].TLA.ToUpperInvariant();
    }

    public void Select() => stateSelected.Active = true;
    public void Unselect() => stateSelected.Active = false;
    public void OnClick() => screen.OnNationClick(this);
}
