namespace Tests.Presentation;

public class KMathTests
{
    [Theory]
    [InlineData(5, 0, 10, 100, 200, 150, 150)]
    [InlineData(15, 0, 10, 100, 200, 250, 200)]
    [InlineData(-3, 0, 10, 100, 200, 70, 100)]
    [InlineData(2, 0, 10, 1, 0, 0.8f, 1)]
    public void Remap_goes_on_outside_the_range_and_the_clamped_one_stops_at_its_ends(float value, float oldMin, float oldMax,
        float newMin, float newMax, float free, float clamped)
    {
        Assert.Equal(free, KMath.Remap(value, oldMin, oldMax, newMin, newMax), 4);
        Assert.Equal(clamped, KMath.RemapClamped(value, oldMin, oldMax, newMin, newMax), 4);
    }

    [Theory]
    [InlineData(EasingType.Linear, 5)]
    [InlineData(EasingType.Quadratic, 7.5f)]
    [InlineData(EasingType.Cubic, 8.75f)]
    [InlineData(EasingType.SinIn, 2.9289f)]
    [InlineData(EasingType.SinOut, 7.0711f)]
    [InlineData(EasingType.SinInOut, 5)]
    [InlineData(EasingType.Custom, 0)]
    public void Each_easing_has_its_own_middle(EasingType easing, float middle) =>
        Assert.Equal(middle, KMath.EasedLerp(0, 10, 0.5f, easing), 3);

    [Fact]
    public void Power_easings_bend_at_both_ends()
    {
        Assert.Equal(0.125f, KMath.EasingInOut_Power(0.25f, 2), 5);
        Assert.Equal(0.875f, KMath.EasingInOut_Power(0.75f, 2), 5);
        for (var power = 1; power < 5; power++) Assert.Equal((0f, 1f), (KMath.EasingOut_Power(0, power), KMath.EasingOut_Power(1, power)));
    }

    [Fact]
    public void Similar_compares_in_single_precision() => Assert.False(KMath.Similar(1, 1.1f, 0.1f));

    [Fact]
    public void Rounding_takes_halves_to_the_even_neighbour() =>
        Assert.Equal(new Vector3(0.12f, 0.14f, 2.5f), KMath.RoundVector3(new(0.125f, 0.135f, 2.5f), 2));

    [Fact]
    public void An_angle_to_the_right_is_positive_for_one_and_negative_for_the_other_order()
    {
        Assert.Equal(90, KMath.AngleSigned(Vector3.UnitZ, Vector3.UnitX, Vector3.UnitY), 3);
        Assert.Equal(-90, KMath.AngleSigned(Vector3.UnitX, Vector3.UnitZ, Vector3.UnitY), 3);
        Assert.Equal(-90, KMath.SignedAngle(Vector3.UnitX, Vector3.UnitZ, Vector3.UnitY), 3);
        Assert.Equal(0, KMath.AngleSigned(Vector3.Zero, Vector3.UnitX, Vector3.UnitY));
    }

    [Theory]
    [InlineData(1, 1, true)]
    [InlineData(3, 1, false)]
    public void Heights_do_not_matter_for_a_point_in_a_polygon(float x, float z, bool inside) =>
        Assert.Equal(inside, KMath.IsPointInside(new(x, 5, z), [new(0, 1, 0), new(2, -7, 0), new(2, 3, 2), new(0, 0, 2)]));

    [Fact]
    public void Segments_must_reach_the_point_where_their_lines_meet()
    {
        Assert.True(KMath.LineLineIntersection(new(0, 0), new(2, 2), new(0, 2), new(2, 0), out var cross, lineSegments: true));
        Assert.Equal(new(1, 1), cross);
        Assert.False(KMath.LineLineIntersection(new(0, 0), new(1, 1), new(3, 0), new(2, 1), out cross, lineSegments: true));
        Assert.Equal(default, cross);
        Assert.True(KMath.LineLineIntersection(new(0, 0), new(1, 1), new(3, 0), new(2, 1), out cross));
        Assert.Equal(new(1.5f, 1.5f), cross);
        Assert.False(KMath.LineLineIntersection(new(0, 0), new(1, 0), new(0, 1), new(1, 1), out _));
    }

    [Fact]
    public void Corners_are_cut_and_only_several_rounds_change_the_given_line()
    {
        List<Vector3> line = [new(0, 0, 0), new(4, 0, 0), new(4, 0, 4)];
        Assert.Equal([new(0, 0, 0), new(3, 0, 0), new(4, 0, 1), new(4, 0, 4)], KMath.SubdivideChaikin(line, 1));
        Assert.Equal(3, line.Count);
        Assert.Equal(KMath.SubdivideChaikin(line, 2), line);
        Assert.Equal(6, line.Count);
    }

    [Fact]
    public void The_nearest_point_of_a_line_stops_at_its_ends()
    {
        Assert.Equal(new Vector3(2, 0, 0), KMath.GetClosestPointFromLine(Vector3.Zero, new(2, 0, 0), new(5, 3, 0)));
        Assert.Equal(new Vector3(5, 0, 0), KMath.NearestPointOnLine(Vector3.Zero, new(2, 0, 0), new(5, 3, 0)));
    }

    [Fact]
    public void A_place_beside_an_object_ignores_its_scale()
    {
        var thing = new SceneObject { LocalPosition = new(1, 0, 0), LocalRotation = Turn.Degrees(0, 90, 0), Scale = new(10) };
        var place = KMath.TransformPointUnscaled(thing, new(0, 0, 2));
        Assert.Equal(3, place.X, 4);
        Assert.Equal(2, KMath.InverseTransformPointUnscaled(thing, place).Z, 4);
    }
}
