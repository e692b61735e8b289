namespace Tests.Motion;

/// <summary>What the eye would mind: sliding feet, jumps, footballers in step.</summary>
public class MovementTests
{
    const float FrameSeconds = 1 / 60f;

    [Fact]
    public void In_no_clip_a_foot_slides_a_joint_sinks_or_the_ball_is_missed()
    {
        const float Tolerated = 0.04f;
        using var game = new TestGame();
        Assert.All(MotionLibrary.Clips.Values, clip =>
        {
            var measures = ClipMeasures.Of(clip.Movement);
            Assert.True(measures is { Slide: < Tolerated, Sunk: < Tolerated, Gap: < Tolerated }, $"{clip.Name}: {measures}");
        });
    }

    /// <summary>One frame of a run as the game steers it.</summary>
    static void Run(MotionGame pitch, float speed, float course, params Animator[] bodies)
    {
        var way = Vector3.Transform(Vector3.UnitZ, Turn.Degrees(0, course, 0));
        foreach (var body in bodies)
        {
            body[SCValues.ANIM_VELOCITY] = speed;
            body[SCValues.ANIM_DIR_X] = way.X;
            body[SCValues.ANIM_DIR_Z] = way.Z;
            body.Object.Position += way * speed * FrameSeconds;
        }
        pitch.Game.Frames();
    }

    [Theory]
    [InlineData(0.9f, 0)]
    [InlineData(4.3f, 20)]
    [InlineData(8, 0)]
    [InlineData(1.2f, -90)]
    [InlineData(3.2f, 110)]
    [InlineData(2.5f, 180)]
    public void A_foot_on_the_grass_stays_behind_the_running_body(float speed, float course)
    {
        const float OnGrass = 0.032f;
        using var pitch = new MotionGame(FrameSeconds);
        var body = pitch.Add("footballer");
        List<float> slid = [];
        for (var frame = 0; frame < 240; frame++)
        {
            var before = body.PlaceOf(Bone.ToeR);
            Run(pitch, speed, course, body);
            var now = body.PlaceOf(Bone.ToeR);
            if (frame > 60 && Math.Max(before.Y, now.Y) < OnGrass) slid.Add(((now - before) with { Y = 0 }).Length() / FrameSeconds);
        }
        // The joint lies above the sole, and moves a little as the foot rolls.
        Assert.InRange(slid.Order().ElementAt(slid.Count / 2), 0, 0.05f + speed * 0.04f);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(180)]
    public void Legs_do_not_jump_when_the_course_passes_from_right_to_left(float straight)
    {
        using var pitch = new MotionGame(FrameSeconds);
        var steady = pitch.Add("footballer");
        var wavering = pitch.Add("footballer");
        for (var frame = 0; frame < 180; frame++)
        {
            foreach (var body in new[] { steady, wavering })
            {
                body[SCValues.ANIM_VELOCITY] = 3.2f;
                body[SCValues.ANIM_DIR_Z] = straight == 0 ? 1 : -1;
            }
            wavering[SCValues.ANIM_DIR_X] = 0.03f * MathF.Sin(frame / 9f);
            pitch.Game.Frames();
            Assert.InRange(Vector3.Distance(steady.PlaceOf(Bone.FootR), wavering.PlaceOf(Bone.FootR)), 0, 0.1f);
        }
    }

    [Fact]
    public void Two_who_set_off_together_are_not_in_step()
    {
        using var pitch = new MotionGame(FrameSeconds);
        var one = pitch.Add("footballer", new(3, 0, 20));
        var other = pitch.Add("footballer", new(5, 0, 20));
        var apart = 0f;
        for (var frame = 0; frame < 120; frame++)
        {
            Run(pitch, 5, 0, one, other);
            apart += Vector3.Distance(one.Bones[(int)Bone.FootR].Translation, other.Bones[(int)Bone.FootR].Translation) / 120;
        }
        Assert.InRange(apart, 0.2f, 2);
    }

    [Fact]
    public void Who_is_turned_at_once_is_seen_to_swing_round()
    {
        using var pitch = new MotionGame(FrameSeconds);
        var body = pitch.Add("footballer");
        Vector3 Shoulders() => Vector3.Normalize(body.PlaceOf(Bone.ArmR) - body.PlaceOf(Bone.ArmL));
        var before = Shoulders();
        body.Object.Rotation = Turn.Degrees(0, 100, 0);
        pitch.Game.Frames();
        Assert.InRange(before.AngleTo(Shoulders()), 5, 35);
        pitch.Game.Seconds(0.3f);
        Assert.InRange(before.AngleTo(Shoulders()), 90, 110);
    }

    [Fact]
    public void Stopped_time_shows_the_same_wind_up_at_any_frame_rate()
    {
        static Vector3 Boot(float frameSeconds)
        {
            using var pitch = new MotionGame(frameSeconds);
            var body = pitch.Add("footballer");
            body.Fire(SCValues.ANIM_SHOOT);
            pitch.SecondsUntil(() => body[SCValues.ANIM_CONTROL_EVENT] > 0);
            return body.PlaceOf(Bone.FootR);
        }
        var drawnBack = Boot(1 / 144f);
        Assert.InRange(drawnBack.Z, -1, -0.3f);
        Assert.InRange(Vector3.Distance(drawnBack, Boot(1 / 30f)), 0, 0.01f);
    }

    [Fact]
    public void A_performer_plays_his_script_and_begins_anew_when_shown_again()
    {
        using var pitch = new MotionGame(FrameSeconds);
        var body = pitch.Add("stage");
        body.RootMotion = true;
        body.Object.Add(new Performer { Script = "walk-out 2, handshake, line-up-1" });
        Assert.Equal(2, pitch.SecondsUntil(() => body.IsIn("handshake")), 0.05f);
        Assert.Equal(2.6f, body.Object.Position.Z, 0.1f);
        pitch.SecondsUntil(() => body.IsIn("line-up-1"));
        body.Object.Active = false;
        body.Object.Active = true;
        Assert.Equal("walk-out", body.StateName());
        Assert.Contains("no clip 'moonwalk'", Assert.Throws<ContentException>(() => new Performer { Script = "moonwalk" }).Message);
    }
}
