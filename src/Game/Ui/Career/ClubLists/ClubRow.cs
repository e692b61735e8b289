namespace Game.Ui.Career;

/// <summary>A club in a list of those that a player can join: its shirt, name and stars.</summary>
public abstract class ClubRow : Component
{
    static readonly SKColor plain = Colors.GetColor(Colors.ColorBlueHeader02), chosen = Colors.GetColor(Colors.ColorBlue04);

    [Child("Label")] readonly Label label = null!;
    [Child("Base")] readonly Widget ground = null!;
    [Child("Shirt")] readonly Picture shirt = null!;
    [Child("Star_Team")] readonly SceneObject stars = null!;

    public int ID { get; private set; }

    protected override void Created() => Get<Button>().Tapped += OnClick;

    public abstract void OnClick();

    public void Selected() => ShowChoice(true);
    public void UnSelected() => ShowChoice(false);

    protected void Show(EquipoBase club)
    {
        ID = club.ID;
        label.Text = club.Nombre;
        shirt.ShowShirtOf(club);
        StarRow.Show(stars, ID, transfer: true);
        UnSelected();
    }

    protected virtual void ShowChoice(bool isChosen)
    {
        ground.Ground = isChosen ? chosen : plain;
        Get<Button>().Selected = isChosen;
    }
}
