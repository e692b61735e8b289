namespace Game.Minigames;

/// <summary>What is seen of a negotiation: the two arms, the offer on its paper and the clock.</summary>
public sealed class HandShakeTable : Component
{
    const string Rows = "Data_Negotiation/Base_Row_", GainColor = "#6F85FFFF", LossColor = "#AB1111FF", HurryColor = "#FF5D6CFF";
    const int HurrySeconds = 5;

    [Child("Arm_Offer")] readonly Widget enemyArm = null!;
    [Child("Arm_User/HandShake")] readonly Picture playerHand = null!;
    [Child("Arm_Offer/HandShake")] readonly Picture enemyHand = null!;
    [Child("Arm_User/HandShake_Arm")] readonly Widget hsArm = null!;
    [Child("Arm_User/HandShake_Tshirt")] readonly Widget hsTshirt = null!;
    [Child("Arm_User/Line")] readonly Widget enemyLine = null!;
    [Child("Arm_Offer/Line")] readonly Widget playerLine = null!;
    [Child("Animation_HandShakeGame")] readonly Widget handShakeAnimation = null!;
    [Child("Animation_HandShakeGame/Skin")] readonly Widget shakenHand = null!;
    [Child("Container_Timer/Label_Time")] readonly Label timeLabel = null!;

    bool hasGuideLines;

    public void Lay(EquipoBase club, bool withGuideLines)
    {
        hsTshirt.Ground = (SKColor)club.ColorLocal1;
        hsTshirt.Find<Widget>("Cuff").Ground = (SKColor)club.ColorLocal2;
        playerHand.Tint = hsArm.Tint = shakenHand.Tint = LookColors.OverPaleSkin(PlayerMNG.Instance.UserProfileData.SkinColor);
        hasGuideLines = withGuideLines;
        ShowArms(true);
        handShakeAnimation.Active = false;
    }

    public void ShowArms(bool show)
    {
        playerHand.Active = hsArm.Active = hsTshirt.Active = enemyArm.Active = show;
        enemyLine.Active = playerLine.Active = show && hasGuideLines;
    }

    public void PlaceEnemy(float reach) => enemyArm.LocalPosition = new(0, (reach - 0.5f) * Negotiator.MaxDistance, 0);

    /// <summary>The closer they come, the wider they open.</summary>
    public void OpenHands(float distance) => playerHand.Source = enemyHand.Source = (distance / Negotiator.MaxDistance) switch
    {
        < 1 / 3f => "HandShake_03",
        < 2 / 3f => "HandShake_02",
        _ => "HandShake_01",
    };

    public void ShowHandShake()
    {
        handShakeAnimation.LocalPosition = enemyArm.LocalPosition;
        handShakeAnimation.Active = true;
    }

    /// <param name="seconds">None when there is no clock.</param>
    public void ShowTime(int? seconds)
    {
        timeLabel.Text = seconds is null ? "-" : $"{seconds}\"";
        timeLabel.Tint = seconds <= HurrySeconds ? (Tone?)Colors.GetColor(HurryColor) : null;
    }

    public void ShowOffer(Terms offer, Terms inForce)
    {
        ShowRow(nameof(Terms.Salary), offer.Salary, inForce.Salary);
        ShowRow(nameof(Terms.Goals), offer.Goals, inForce.Goals);
        ShowRow(nameof(Terms.Assists), offer.Assists, inForce.Assists);
    }

    void ShowRow(string row, int offered, int inForce)
    {
        Find<Label>($"{Rows}{row}/Label_{row}_Offer").Text = $"{offered}";
        var gain = Find<Label>($"{Rows}{row}/Label_{row}_Num");
        gain.Text = $"{offered - inForce:+0;-0}";
        gain.Tint = Colors.GetColor(offered >= inForce ? GainColor : LossColor);
    }
}
