namespace Tests.Motion;

/// <summary>What the eye would mind: sliding feet, jumps, footballers in step.</summary>
public class MovementTests
{
    const float FrameSeconds = 1 / 60f;
    /// <summary>Metres. A toe joint below this is on the grass.</summary>
    const float OnGrass = 0.032f;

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

    /// <summary>The most that a hand or foot changes its speed from one frame to the next, in metres a second.</summary>
    static float WorstJolt(Animator body, int frames, Action frame)
    {
        Bone[] ends = [Bone.HandL, Bone.HandR, Bone.FootL, Bone.FootR];
        List<Vector3[]> seen = [];
        for (var i = 0; i < frames; i++)
        {
            frame();
            seen.Add([.. ends.Select(bone => body.PlaceOf(bone) - body.PlaceOf(Bone.Hips))]);
        }
        float Jolt(int at, int end) => (seen[at + 1][end] - 2 * seen[at][end] + seen[at - 1][end]).Length() / FrameSeconds;
        return Enumerable.Range(1, frames - 2).Max(at => Enumerable.Range(0, ends.Length).Max(end => Jolt(at, end)));
    }

    [Theory]
    [InlineData(0, 175)]
    [InlineData(80, -150)]
    public void Limbs_do_not_whirl_when_a_runner_is_sent_another_way(float from, float to)
    {
        using var pitch = new MotionGame(FrameSeconds);
        var body = pitch.Add("footballer");
        var frame = 0;
        Assert.InRange(WorstJolt(body, 400, () => Run(pitch, 5, frame++ / 37 % 2 == 0 ? from : to, body)), 0, 12);
    }

    [Fact]
    public void A_scorer_who_stops_in_the_middle_of_his_cheering_has_his_arms_for_the_celebration()
    {
        using var pitch = new MotionGame(FrameSeconds);
        for (var runFrames = 100; runFrames < 200; runFrames += 7)
        {
            var body = pitch.Add("footballer");
            body.Fire("Cheer");
            for (var frame = 0; frame < runFrames; frame++) Run(pitch, 5, 0, body);
            Assert.True(body.Face is { X: > 0.3f, Y: > 0.9f }, "he shouts for joy");
            body[SCValues.ANIM_CVARIATION] = 2;
            body.Play("Celebrate", fade: 0.25f);
            Assert.InRange(WorstJolt(body, 25, () => Run(pitch, 0, 0, body)), 0, 12);
            Assert.Equal("Free", body.StateName(layer: 1));
        }
    }

    [Fact]
    public void From_a_dribble_into_a_kick_no_boot_skids_over_the_grass()
    {
        using var pitch = new MotionGame(FrameSeconds);
        var skidded = 0f;
        for (var runUp = 40; runUp < 80; runUp += 4)
        {
            var body = pitch.Add("footballer");
            for (var frame = 0; frame < runUp; frame++) Run(pitch, 5, 0, body);
            body.Fire(SCValues.ANIM_SHOOT);
            for (var frame = 0; frame < 7; frame++) skidded += Skid(body, () => Run(pitch, 3, 0, body));
        }
        Assert.InRange(skidded, 0, 0.3f);
    }

    /// <summary>Metres that boots move on the grass in one frame.</summary>
    static float Skid(Animator body, Action frame)
    {
        Vector3[] Toes() => [body.PlaceOf(Bone.ToeL), body.PlaceOf(Bone.ToeR)];
        var before = Toes();
        frame();
        return before.Zip(Toes(), (from, to) => Math.Max(from.Y, to.Y) < OnGrass ? ((to - from) with { Y = 0 }).Length() : 0).Sum();
    }

    [Fact]
    public void A_short_and_a_tall_man_put_their_boots_in_the_same_places()
    {
        using var pitch = new MotionGame(FrameSeconds);
        var small = pitch.Add("footballer");
        var tall = pitch.Add("footballer");
        small.Proportions = Proportions.Average with { Height = 0.96f };
        tall.Proportions = Proportions.Average with { Height = 1.04f };
        for (var frame = 0; frame < 90; frame++)
        {
            Run(pitch, 1.4f, 0, small, tall);
            Assert.InRange(Vector3.Distance(small.PlaceOf(Bone.ToeR), tall.PlaceOf(Bone.ToeR)), 0, 0.03f);
            Assert.InRange(tall.PlaceOf(Bone.Head).Y - small.PlaceOf(Bone.Head).Y, 0.1f, 0.14f);
        }
    }

    [Fact]
    public void A_recording_shows_the_poses_that_were_drawn_also_between_steps_and_into_a_kick()
    {
        using var pitch = new MotionGame(FrameSeconds);
        var body = pitch.Add("footballer");
        body.InSteps = true;
        body.KeepsFeet = false;
        body.SettingGoals += goals => (goals.LookAt, goals.Look, goals.HeadShare) = (new(9, 0, 9), 1, 1);
        body.StartRecording();
        pitch.Game.Seconds(0.5f);
        List<(float Seconds, Vector3 Hand, Vector4 Nose)> drawn = [];
        for (var frame = 0; frame < 60; frame++)
        {
            if (frame == 30) body.Fire(SCValues.ANIM_SHOOT);
            Run(pitch, 5, 0, body);
            drawn.Add((body.DrawnSeconds, body.Bones[(int)Bone.HandL].Translation, body.Bones[(int)Bone.Head].Z));
        }
        body.StartPlayback();
        foreach (var (seconds, hand, nose) in drawn)
        {
            body.PlaybackTime = seconds;
            Assert.InRange(Vector3.Distance(hand, body.Bones[(int)Bone.HandL].Translation), 0, 0.01f);
            Assert.InRange(Vector4.Distance(nose, body.Bones[(int)Bone.Head].Z), 0, 0.05f);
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
