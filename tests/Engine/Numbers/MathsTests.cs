namespace Toybox.Engine.Tests;

public sealed class MathsTests
{
    const float Frame = 1f / 60;

    [Theory]
    [InlineData(.1f)]
    [InlineData(.3f)]
    [InlineData(2)]
    public void Damping_arrives_in_about_its_time_without_passing_the_target(float seconds)
    {
        float at = 0;
        float speed = 0;
        float before = 0;
        var point = Vector3.Zero;
        var pointSpeed = Vector3.Zero;
        for (float time = 0; time < 3 * seconds; time += Frame)
        {
            at = Smooth.Damp(at, 10, ref speed, seconds, Frame);
            point = Smooth.Damp(point, new(10, 0, -10), ref pointSpeed, seconds, Frame);
            Assert.InRange(at, before, 10);
            before = at;
        }
        Assert.InRange(at, 9.8f, 10);
        Assert.Equal(at, point.X, 1e-3f);
        Assert.Equal(-at, point.Z, 1e-3f);
    }

    [Fact]
    public void Damping_without_time_arrives_at_once_and_stands_still_while_play_does()
    {
        float speed = 5;
        Assert.Equal(7, Smooth.Damp(1, 7, ref speed, 0, Frame));
        speed = 5;
        Assert.Equal(7, Smooth.Damp(1, 7, ref speed, 1e-30f, Frame));
        Assert.Equal(0, speed);
        Assert.Equal(0, speed);
        speed = 5;
        Assert.Equal(1, Smooth.Damp(1, 7, ref speed, .3f, 0));
        Assert.Equal(5, speed);
    }

    [Fact]
    public void A_damped_angle_goes_the_shortest_way_round()
    {
        float at = 350, speed = 0;
        for (int i = 0; i < 120; i++)
        {
            at = Smooth.DampAngle(at, 10, ref speed, .2f, Frame);
            Assert.InRange(at, 350, 370.001f);
        }
        Assert.Equal(370, at, .01f);
    }

    [Theory]
    [InlineData(10, 350, -20)]
    [InlineData(350, 10, 20)]
    [InlineData(0, 180, 180)]
    [InlineData(-90, 630, 0)]
    [InlineData(0, 190, -170)]
    public void Angles_differ_by_the_shortest_way(float from, float to, float expected) =>
        Assert.Equal(expected, Angle.Difference(from, to), 1e-3f);

    [Fact]
    public void Between_stays_within_the_ends_and_beyond_does_not()
    {
        Assert.Equal(4, Blend.Lerp(2f, 4, 2));
        Assert.Equal(6, Blend.LerpUnclamped(2f, 4, 2));
        Quaternion from = Angle.Euler(0, 10, 0);
        Quaternion to = Angle.Euler(0, 50, 0);
        Assert.Equal(50, Blend.Lerp(from, to, 1.5f).ToEuler().Y, .01f);
        Assert.Equal(70, Blend.LerpUnclamped(from, to, 1.5f).ToEuler().Y, .01f);
        Assert.True(Blend.Slerp(Vector3.UnitX, new(0, 3, 0), .5f).NearlyEquals(new Vector3(1, 1, 0).Normalized() * 2));
        Assert.True(Blend.SlerpUnclamped(Vector3.UnitX, Vector3.UnitY, 2).NearlyEquals(-Vector3.UnitX));
        Assert.Equal(1, Blend.Slerp(Vector3.UnitY, -Vector3.UnitY, .5f).Length(), 1e-4f);
    }

    [Fact]
    public void Vectors_too_short_to_have_a_way_become_zero()
    {
        Assert.Equal(Vector3.Zero, new Vector3(1e-5f, 0, 0).Normalized());
        Assert.Equal(Vector3.UnitX, new Vector3(1e-3f, 0, 0).Normalized());
        Assert.True(new Vector3(1, 2, 3).NearlyEquals(new(1, 2, 3.000005f)));
        Assert.False(new Vector3(1, 2, 3).NearlyEquals(new(1, 2, 3.0001f)));
        Assert.Equal([0, 2, 2, -2], new[] { .5f, 1.5f, 2.5f, -1.5f }.Select(value => value.Rounded()));
    }

    [Fact]
    public void Values_wrap_and_go_to_and_fro()
    {
        Assert.Equal([.75f, .25f, 0], new[] { -.25f, 3.25f, 2 }.Select(value => value.Wrapped(1)));
        Assert.Equal([0, .5f, 1, .5f, 0, .5f], new[] { 0, .5f, 1, 1.5f, 2, 2.5f }.Select(value => value.PingPong(1)));
        Assert.Equal([3, 5, 4], new[] { 1f.MoveToward(9, 2), 4.5f.MoveToward(5, 2), 6f.MoveToward(0, 2) });
        Assert.Equal(30, Angle.Between(Quaternion.Identity, Quaternion.Identity.MoveToward(Angle.Euler(0, 90, 0), 30)), .01f);
    }

    [Fact]
    public void Curves_pass_their_keys_without_corners_and_hold_at_both_ends()
    {
        var curve = new KeyframeCurve((2, 5), (0, 1), (1, 3));
        Assert.Equal([1, 1, 3, 5, 5], new[] { -1f, 0, 1, 2, 9 }.Select(curve.Evaluate));
        float before = (curve.Evaluate(1) - curve.Evaluate(.999f)) / .001f;
        float after = (curve.Evaluate(1.001f) - curve.Evaluate(1)) / .001f;
        Assert.Equal(before, after, .05f);

        Assert.Equal(.25f, KeyframeCurve.Linear((0, 0), (1, 1), (2, 0)).Evaluate(.25f), 1e-5f);
        Assert.Equal(.15625f, KeyframeCurve.EaseInOut().Evaluate(.25f), 1e-5f);
        Assert.Equal(0, new KeyframeCurve(Array.Empty<Keyframe>()).Evaluate(3));
    }

    [Fact]
    public void A_ramp_mixes_its_neighbours()
    {
        var ramp = new Gradient((.5f, new(100, 0, 0)), (1, new(200, 0, 0))) { Opacity = KeyframeCurve.Linear((0, 1), (1, 0)) };
        Assert.Equal([100, 100, 150, 200], new[] { 0, .5f, .75f, 3 }.Select(progress => (int)ramp.Evaluate(progress).Red));
        Assert.Equal(.25f, ramp.OpacityAt(.75f));
    }

    [Fact]
    public void Every_ease_starts_and_arrives_exactly()
    {
        foreach (var field in typeof(Ease).GetFields().Where(field => field.FieldType == typeof(Ease)))
        {
            var ease = (Ease)field.GetValue(null)!;
            Assert.True(ease.Evaluate(0) == 0 && ease.Evaluate(1) == 1, field.Name);
            for (float t = 0; t < 1; t += .01f) Assert.True(MathF.Abs(ease.Evaluate(t + .01f) - ease.Evaluate(t)) < .2f,
                $"{field.Name} jumps at {t}");
            if (field.Name.StartsWith("InOut")) Assert.Equal(.5f, ease.Evaluate(.5f), 1e-4f);
        }
        Assert.Equal(.75f, Ease.Default.Evaluate(.5f));
        Assert.Equal(1.1f, Ease.OutBack.Evaluate(.58f), .001f);
        Assert.Equal(.75f, Ease.OutBounce.Evaluate(1.5f / 2.75f), 1e-4f);
    }
}
