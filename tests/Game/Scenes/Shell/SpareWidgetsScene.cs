/*
 * Builds one page of spare components over the home screen and tries them group by group, through
 * values, waiting and swipes. All the helpers work on the page that Steps adds first, and they
 * find their parts by paths below it. PathFollower comes before the picture of the whole page
 * because it completes the follower on it, and the balloons are opened after that picture.
 */
namespace Tests.Visual;

/// <summary>The displays and small components that no screen uses yet do what they promise.</summary>
sealed class SpareWidgetsScene : MenuScene
{
    /// <summary>
    /// Empty until Steps has added the page, so no helper may run before that.
    /// </summary>
    Widget page = null!;

    protected override void Steps()
    {
        StartAtHome();
        Hub.HideMainNavPanel();
        page = Hub.Find("UI Root").Add<Widget>("SpareWidgetsPage");
        Seconds(0.6f);
        Displays();
        Effects();
        Lists();
        PathFollower();
        Picture("all");
        Balloons();
    }

    string TextOf(string path) => page.Find<Label>(path).Text;

    void Displays()
    {
        Check("each shows its value", () => TextOf("MostLuxury/Label_Num") == "25%" && TextOf("Pie/Label_Num") == "20");
        SkillsMNG.Instance.Power = 48;
        SkillsMNG.Instance.OnEquipmentUpdated();
        PlayerMNG.Instance.UpdateEnergy(-30);
        page.Find<Bar>("Tenths").Value = 0.25f;
        // One second is too short for the movement to end: a width between 108 and 136 shows that
        // the disc grows and does not jump. Three seconds later it must stand at exactly 136, with
        // the skill's own disc at 134.
        Seconds(1);
        var disc = page.Find<Widget>("Pie/Radial_Train_Fill");
        Check("the pie is on its way", () => disc.Width is > 108 and < 136);
        Seconds(3);
        Check("its discs show the skill with and without cards",
            () => disc.Width == 136 && page.Find<Widget>("Pie/Radial_Skill_Fill").Width == 134);
        Check("the others have followed", () => TextOf("Energy/Progress_Bar/Label_Num") == "70%" && TextOf("Label_Tenths") == "25.0");
    }

    void Effects()
    {
        var (text, gem) = (page.Find("Ticker/Label_Ticker"), page.Find("Shining"));
        Until("the text has left on the left", () => text.LocalPosition.X < -390);
        // With 0.2 seconds allowed, the text has to jump from beyond -390 to beyond 390. Sliding
        // back across the page would fail.
        Until("it comes back from the right", () => text.LocalPosition.X > 390, atMostSeconds: 0.2f);
        // Two rounds show that the shine repeats. Each waits for the resting scale of 1 first, so
        // that one shine is not counted twice.
        for (var shine = 0; shine < 2; shine++)
        {
            Until("the gem rests", () => gem.Scale.X == 1);
            Until("it shines again", () => gem.Scale.X > 1.2f, atMostSeconds: 2.1f);
        }

        var filter = page.Find<UIImageFilters>("Faded");
        Check("a shared filter knows only grey", () => page.Find<Widget>("Faded").Saturation == 0);
        // The flag alone is not what the check sees: UpdateMaterial has to follow it before the
        // saturation goes from 0 to 0.4.
        filter.AllowInstancing = true;
        filter.UpdateMaterial();
        Check("a filter of its own has shades", () => page.Find<Widget>("Faded").Saturation == 0.4f);

        // The widget is moved and switched off together, then switched on, so a From of 30 shows
        // that the tween takes its start from the place at activation.
        var moved = page.Find("Moved");
        (moved.LocalPosition, moved.Active) = (new(30, 0, 0), false);
        moved.Active = true;
        Seconds(0.1f);
        Check("the tween begins where its widget is", () => moved.Get<MoveTween>().From == new Vector3(30, 0, 0));
    }

    void Lists()
    {
        var (upright, across) = (page.Find<Scroll>("Upright"), page.Find<Scroll>("Across"));
        var (rows, fourth) = (upright.Find<OffsettedUICenterOnChild>("Rows"), upright.Find<Widget>("Rows/Fourth"));
        // This call is spent on switching the centring on and leaves the offset at 0, which is why
        // the same call is made again below.
        rows.CenterOn(fourth);
        Seconds(1);
        Check("the first call only switches the centring on", () => rows.enableCenterOn && upright.Offset == 0);
        rows.CenterOn(fourth);
        Seconds(1);
        // Y grows downwards here, so a row that rests 20 above the middle has a Y that is 20
        // smaller than the list's, give or take 1.
        Check("the row rests 20 above the middle", () => Math.Abs(upright.Position.Y - fourth.Position.Y - 20) < 1);
        upright.Get<UIScrollViewResetPosition>().DelayedResetPosition();
        Until("the list is back at its beginning", () => upright.Offset == 0, atMostSeconds: 0.4f);

        var pad = Sight.PlaceOf("Pad")!.Value;
        // The handler below captures the variable isSideways, not its value, so setting it to true
        // later redirects the next swipe without a second subscription.
        var (forwarder, isSideways) = (page.Find<CustomUIDragScrollView>("Pad"), false);
        page.Find<Widget>("Pad").Pointer.Dragged += _ => forwarder.ForceOnPress(isSideways);
        Running.Swipe(pad, pad - new Vector2(20, 80));
        Check("a finger that is sent upwards moves only the upright list", () => upright.Offset > 0 && across.Offset == 0);
        Seconds(2);
        // The first swipe has moved the upright list. It must be back at 0, or the last check
        // could not tell that the second swipe left it alone.
        UICustomTools.DelayedFrameResetPosition(upright);
        isSideways = true;
        Running.Swipe(pad, pad - new Vector2(80, 20));
        Check("one that is sent sideways moves only the other", () => upright.Offset == 0 && across.Offset > 0);
    }

    void PathFollower()
    {
        var camera = Hub.Object.Add(new SceneObject("Camera") { Tag = Camera.MainTag }).Add<Camera>();
        var path = Hub.Object.Add(new SceneObject("Path")).Add<BezierPath>();
        // With Delta at 1 the follower belongs at the last point, so its place is compared with
        // where the camera projects (1, -4, 8), to within one unit.
        path.Points = [new(-1, -3, 8), new(1, -4, 8)];
        page.Find("Follower").Add(new UIPathFollower { Path = path, Delta = 1 });
        Seconds(0.1f);
        Check("the ball lies over the end of the path",
            () => Vector2.Distance(Sight.PlaceOf("Follower")!.Value, camera.ToScreen(new(1, -4, 8))) < 1);
    }

    void Balloons()
    {
        foreach (var (button, text) in new[] { ("Button_Simple", "K_Help_Play"), ("Button_Over", "K_Help_Boxes") })
        {
            TapAndWait(button);
            Expect(Texts.Get(text));
            TapAndWait("Pad");
        }
    }
}
