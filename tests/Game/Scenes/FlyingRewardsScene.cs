namespace Tests.Visual;

/// <summary>Coins, gems and energy fly from the middle of a menu to their counters.</summary>
sealed class FlyingRewardsScene : VisualScene
{
    static readonly Vector3 reward = new(540, 1250, 0);

    protected override void Steps()
    {
        Open("Global_Persistant");
        var counters = Scenes.Active.Add(Template.Find("RewardCounters"));
        var layer = Scenes.Active.Add(Template.Find("RewardEffects"));
        var notifications = 0;
        FX.OnGenerationFinishedCallback += () => notifications++;
        Seconds(0.1f);

        Step("500 coins are won");
        FX.Coins(reward, counters.Find("Coins/Icon").Position, 500);
        var flown = new HashSet<SceneObject>();
        Until("half of them are out", () => CountIcons() >= 30);
        Picture("coins");
        Until("the layer hides", () => CountIcons() > 0 && !layer.Active);
        Check("60 have flown, and it was told once", () => flown.Count == 60 && notifications == 1);

        Step("gems, energy and experience at once");
        FX.Gems(reward - new Vector3(300, 0, 0), counters.Find("Gems/Icon").Position, 20);
        FX.Energy(reward + new Vector3(300, 0, 0), counters.Find("Energy/Icon").Position, 20, scale: 1.5f);
        FX.Experience(reward, counters.Find("Coins/Icon").Position, 30);
        Seconds(0.8f);
        Picture("three flights");
        Until("the layer hides", () => !layer.Active);
        Check("it was told once for all three", () => notifications == 2);

        int CountIcons()
        {
            flown.UnionWith(layer.Find("FX/Effects").Children);
            return flown.Count;
        }
    }
}
