using Mode = Game.Match.Ai.Agent.BallControlMode;

namespace Tests.Motion;

/// <summary>The rules wait for the clips: what their tables say must happen on the pitch, at that time and place.</summary>
public sealed class ClipTimingTests : IDisposable
{
    const float Seconds = 0.005f, Metres = 0.02f;

    readonly MotionGame pitch = new();

    public void Dispose() => pitch.Dispose();

    float SecondsUntilBall(Animator body) => pitch.SecondsUntil(() => body[SCValues.ANIM_CONTROL_EVENT] > 0);

    static void AssertNear(Vector3 expected, Vector3 actual, float metres = Metres) =>
        Assert.True(Vector3.Distance(expected, actual) <= metres, $"{actual} instead of {expected}");

    static void AssertStandsAt(Vector3 offset, Animator body) => AssertNear(offset, -body.Ball with { Y = 0 });

    public static TheoryData<float, float, Mode> Controls()
    {
        var all = new TheoryData<float, float, Mode>();
        foreach (var angle in new[] { 0f, -45, 90, 180 })
            foreach (var height in new[] { 0f, 0.4f, 0.55f, 1, 1.2f, 1.5f, 1.8f }) all.Add(height, angle, Mode.DEFAULT);
        foreach (var angle in new[] { 0f, 90, -180 }) all.Add(0, angle, Mode.CHASING_BALL);
        foreach (var angle in new[] { 90f, 180 }) all.Add(0, angle, Mode.WAITING_BALL);
        return all;
    }

    [Theory]
    [MemberData(nameof(Controls))]
    public void A_first_touch_meets_the_ball_as_the_rules_expect_and_turns_him_to_his_way(float height, float angle, Mode mode)
    {
        var body = pitch.Add("footballer");
        body[SCValues.ANIM_HEIGHT] = height;
        body[SCValues.ANIM_ANGLE] = angle;
        if (mode == Mode.CHASING_BALL) body.Fire(SCValues.ANIM_CHASING_BALL);
        if (mode == Mode.WAITING_BALL) body.Fire(SCValues.ANIM_WAITING_BALL);
        body.Fire(SCValues.ANIM_BALLCONTROL);

        Assert.Equal(SCValues.GetControlDelay(height, angle, mode), SecondsUntilBall(body), Seconds);
        AssertStandsAt(SCValues.GetControlOffset(height, angle, mode), body);
        body.RootMotion = true;
        pitch.SecondsUntil(() => body.IsIn("Dribble"));
        AssertNear(Vector3.Transform(Vector3.UnitZ, Turn.Degrees(0, angle, 0)), body.Object.Forward);
    }

    [Theory]
    [InlineData(0, 0, SCValues.RASO_0_LENGTH)]
    [InlineData(0.55f, 90, SCValues.RODILLA_90_LENGTH)]
    [InlineData(1.2f, 180, SCValues.CINTURA_SALTO_180_LENGTH)]
    [InlineData(1.8f, 90, SCValues.PECHO_SALTO_90_LENGTH)]
    public void A_first_touch_lasts_as_long_as_the_table_says(float height, float angle, float length)
    {
        var body = pitch.Add("footballer");
        body[SCValues.ANIM_HEIGHT] = height;
        body[SCValues.ANIM_ANGLE] = angle;
        body.Fire(SCValues.ANIM_BALLCONTROL);
        Assert.Equal(length, pitch.SecondsUntil(() => body.IsIn("Dribble")), Seconds);
    }

    [Theory]
    [InlineData(0, 1, false)]
    [InlineData(1, 1, true)]
    [InlineData(2, 0, false)]
    [InlineData(2, 1, true)]
    [InlineData(3, 0.5f, false)]
    [InlineData(4, 0, false)]
    [InlineData(5, 0, false)]
    public void A_kick_stops_time_when_he_is_at_the_ball(int variation, float power, bool mirror)
    {
        var body = pitch.Add("footballer");
        body[SCValues.ANIM_SHOOT_VARIATION] = variation;
        body[SCValues.ANIM_SHOOT_POWER] = power;
        body[SCValues.ANIM_MIRROR] = mirror ? 1 : 0;
        body.Fire(SCValues.ANIM_SHOOT);
        Assert.Equal(SCValues.GetShootDelay(variation, power), SecondsUntilBall(body), Seconds);
        AssertStandsAt(SCValues.GetShootOffset(variation, power, mirror), body);
    }

    [Theory]
    [InlineData("kick-low", SCValues.SHOOT_01_EVENT_TIME)]
    [InlineData("volley", SCValues.VOLEY_SHOOT_TIME)]
    [InlineData("volley-front", SCValues.VOLEY_SHOOT_TIME)]
    [InlineData("header-standing", SCValues.HEAD_SHOOT_TIME)]
    [InlineData("header-jumping", SCValues.HEAD_SHOOT_JUMPING_TIME)]
    [InlineData("overhead", SCValues.CHILENA_SHOOT_TIME)]
    [InlineData("training-kick", SCValues.TRAINING_SPECIAL_EVENT_TIME)]
    public void A_kick_that_the_game_times_itself_is_at_the_ball_then(string clip, float seconds) =>
        Assert.Equal(seconds, MotionLibrary.Clips[clip].Meet, Seconds);

    public static TheoryData<string, int, float, float> RunUps()
    {
        var all = new TheoryData<string, int, float, float>();
        void Add(string trigger, params Vector3[] starts)
        {
            foreach (var (variation, start) in starts.Index()) all.Add(trigger, variation, start.X, start.Z);
        }
        Add(SCValues.ANIM_SHOOT_FREEKICK, SCValues.FREEKICK_OFFSET);
        Add(SCValues.ANIM_SHOOT_CORNER, SCValues.CORNER_OFFSET);
        Add(SCValues.ANIM_SHOOT_PENALTY, SCValues.PENALTY_OFFSET);
        Add(SCValues.ANIM_SHOOT_TRAINING, SCValues.TRAINING_SPECIAL_OFFSET);
        return all;
    }

    [Theory]
    [MemberData(nameof(RunUps))]
    public void A_run_up_comes_to_its_ball(string trigger, int variation, float x, float z)
    {
        var body = pitch.Add("footballer", new(x, 0, z));
        body[SCValues.ANIM_SHOOT_VARIATION] = variation;
        body.Fire(trigger);
        SecondsUntilBall(body);
        AssertNear(default, body.Object.ToWorld(body.Ball) with { Y = 0 });
    }

    [Theory]
    [InlineData(0, 0.125f, 2.5f)]
    [InlineData(0, 0.5f, 2.5f)]
    [InlineData(0, 0.8999f, 2.5f)]
    [InlineData(0, 0.9002f, 1.233f)]
    [InlineData(0, 1.25f, 1.3f)]
    [InlineData(0, 1.75f, 1.5f)]
    [InlineData(0, 2.25f, 1.467f)]
    [InlineData(0.75f, 0.125f, 2.133f)]
    [InlineData(-0.75f, 1.125f, 2.333f)]
    [InlineData(0.75f, 2.25f, 2.367f)]
    [InlineData(-1.749f, 0.125f, 2.133f)]
    [InlineData(1.749f, 1.125f, 2.333f)]
    [InlineData(1.749f, 2.25f, 2.367f)]
    [InlineData(1.75f, 0.125f, 1.967f)]
    [InlineData(1.75f, 1.125f, 2.367f)]
    [InlineData(-1.75f, 2.25f, 2.5f)]
    [InlineData(3.5f, 0.125f, 2.167f)]
    [InlineData(-3.5f, 1.125f, 2.433f)]
    [InlineData(3.5f, 2.25f, 2.667f)]
    [InlineData(2.625f, 0.625f, 2.2335f)]
    public void A_save_has_its_hand_at_the_ball_in_time_and_reports_its_end(float aside, float height, float length)
    {
        const float WristToBall = 0.2f;
        var contact = SaveClips.ContactSeconds(MathF.Abs(aside), height);
        var keeper = pitch.Add("keeper");
        keeper.RootMotion = true;
        keeper["Distancia"] = MathF.Abs(aside);
        keeper["Altura"] = height;
        keeper["Mirror"] = aside < 0 ? 1 : 0;
        keeper.Fire("LanzarParada");
        pitch.Game.Seconds(contact);
        AssertNear(new(aside, height, 0), keeper.PlaceOf(aside < 0 ? Bone.HandL : Bone.HandR) with { Z = 0 }, WristToBall);
        Assert.Equal(length - contact, pitch.SecondsUntil(() => keeper.IsIn("ParadoSinBalon")), Seconds);
        Assert.Equal(1, keeper.Get<MotionGame.SaveListener>().SavesEnded);
    }
}
