namespace Toybox.Engine.Tests;

public sealed class MathsTests
{
    const float FrameSeconds = 1f / 60;

    [Theory]
    [InlineData(.1f)]
    [InlineData(.3f)]
    [InlineData(2)]
    public void Damping_reaches_the_target_in_time_without_overshooting(float smoothTime)
    {
        const float Target = 10;
        float value = 0;
        float speed = 0;
        for (float time = 0; time < 3 * smoothTime; time += FrameSeconds)
        {
            float previous = value;
            value = Smooth.Damp(value, Target, ref speed, smoothTime, FrameSeconds);
            Assert.InRange(value, previous, Target);
        }

        Assert.InRange(value, 9.8f, Target);
    }

    [Fact]
    public void Vectors_are_damped_like_numbers()
    {
        float value = 0;
        float speed = 0;
        var point = Vector3.Zero;
        var velocity = Vector3.Zero;
        for (int i = 0; i < 30; i++)
        {
            value = Smooth.Damp(value, 10, ref speed, smoothTime: .3f, FrameSeconds);
            point = Smooth.Damp(point, new(10, 0, -10), ref velocity, smoothTime: .3f, FrameSeconds);
            Assert.Equal(value, point.X, 1e-3f);
            Assert.Equal(-value, point.Z, 1e-3f);
        }
    }

    [Fact]
    public void Damping_without_duration_is_immediate()
    {
        float speed = 5;
        Assert.Equal(7, Smooth.Damp(1, 7, ref speed, smoothTime: 0, FrameSeconds));

        speed = 5;
        Assert.Equal(7, Smooth.Damp(1, 7, ref speed, smoothTime: 1e-30f, FrameSeconds));
        Assert.Equal(0, speed);
    }

    [Fact]
    public void Damping_without_elapsed_time_does_nothing()
    {
        float speed = 5;
        Assert.Equal(1, Smooth.Damp(1, 7, ref speed, smoothTime: .3f, deltaTime: 0));
        Assert.Equal(5, speed);
    }

    [Fact]
    public void Angles_are_damped_in_the_shorter_direction()
    {
        float angle = 350;
        float speed = 0;
        for (int i = 0; i < 120; i++)
        {
            angle = Smooth.DampAngle(angle, 10, ref speed, smoothTime: .2f, FrameSeconds);
            Assert.InRange(angle, 350, 370.001f);
        }

        Assert.Equal(370, angle, .01f);
    }

    [Theory]
    [InlineData(10, 350, -20)]
    [InlineData(350, 10, 20)]
    [InlineData(0, 180, 180)]
    [InlineData(-90, 630, 0)]
    [InlineData(0, 190, -170)]
    public void Angle_difference_is_the_shorter_rotation(float from, float to, float expected) =>
        Assert.Equal(expected, Angle.Difference(from, to), 1e-3f);

    [Fact]
    public void Interpolation_is_clamped_unless_requested_otherwise()
    {
        Assert.Equal(4, Blend.Lerp(2f, 4, 2));
        Assert.Equal(6, Blend.LerpUnclamped(2f, 4, 2));

        Quaternion from = Angle.Euler(0, 10, 0);
        Quaternion to = Angle.Euler(0, 50, 0);
        Assert.Equal(50, Blend.Lerp(from, to, 1.5f).ToEuler().Y, .01f);
        Assert.Equal(70, Blend.LerpUnclamped(from, to, 1.5f).ToEuler().Y, .01f);
    }

    [Fact]
    public void Spherical_interpolation_blends_direction_and_length()
    {
        Assert.True(Blend.Slerp(Vector3.UnitX, new(0, 3, 0), .5f).NearlyEquals(new Vector3(1, 1, 0).Normalized() * 2));
        Assert.True(Blend.SlerpUnclamped(Vector3.UnitX, Vector3.UnitY, 2).NearlyEquals(-Vector3.UnitX));
        Assert.Equal(1, Blend.Slerp(Vector3.UnitY, -Vector3.UnitY, .5f).Length(), 1e-4f);
    }

    [Fact]
    public void Normalising_a_very_short_vector_gives_zero()
    {
        Assert.Equal(Vector3.Zero, new Vector3(1e-5f, 0, 0).Normalized());
        Assert.Equal(Vector3.UnitX, new Vector3(1e-3f, 0, 0).Normalized());
    }

    [Fact]
    public void Vectors_are_nearly_equal_within_a_small_tolerance()
    {
        Assert.True(new Vector3(1, 2, 3).NearlyEquals(new(1, 2, 3.000005f)));
        Assert.False(new Vector3(1, 2, 3).NearlyEquals(new(1, 2, 3.0001f)));
    }

    [Theory]
    [InlineData(.5f, 0)]
    [InlineData(1.5f, 2)]
    [InlineData(2.5f, 2)]
    [InlineData(-1.5f, -2)]
    public void Halves_are_rounded_to_the_even_number(float value, int expected) => Assert.Equal(expected, value.Rounded());

    [Fact]
    public void Values_wrap_ping_pong_and_move_toward_a_target()
    {
        Assert.Equal([.75f, .25f, 0], new[] { -.25f, 3.25f, 2 }.Select(value => value.Wrapped(1)));
        Assert.Equal([0, .5f, 1, .5f, 0, .5f], new[] { 0, .5f, 1, 1.5f, 2, 2.5f }.Select(value => value.PingPong(1)));
        Assert.Equal([3, 5, 4], new[] { 1f.MoveToward(9, 2), 4.5f.MoveToward(5, 2), 6f.MoveToward(0, 2) });
        Assert.Equal(30, Angle.Between(Quaternion.Identity, Quaternion.Identity.MoveToward(Angle.Euler(0, 90, 0), 30)), .01f);
    }

    [Fact]
    public void Curve_is_smooth_at_its_keys_and_constant_outside()
    {
        const float Step = .001f;
        var curve = new KeyframeCurve((2, 5), (0, 1), (1, 3));
        Assert.Equal([1, 1, 3, 5, 5], new[] { -1f, 0, 1, 2, 9 }.Select(curve.Evaluate));

        float slopeBefore = (curve.Evaluate(1) - curve.Evaluate(1 - Step)) / Step;
        float slopeAfter = (curve.Evaluate(1 + Step) - curve.Evaluate(1)) / Step;
        Assert.Equal(slopeBefore, slopeAfter, .05f);
    }

    [Fact]
    public void Curve_can_be_linear_eased_or_empty()
    {
        Assert.Equal(.25f, KeyframeCurve.Linear((0, 0), (1, 1), (2, 0)).Evaluate(.25f), 1e-5f);
        Assert.Equal(.15625f, KeyframeCurve.EaseInOut().Evaluate(.25f), 1e-5f);
        Assert.Equal(0, new KeyframeCurve(Array.Empty<Keyframe>()).Evaluate(3));
    }

    [Fact]
    public void Gradient_interpolates_colours_and_opacity()
    {
        var gradient = new Gradient((.5f, new(100, 0, 0)), (1, new(200, 0, 0))) { Opacity = KeyframeCurve.Linear((0, 1), (1, 0)) };
        Assert.Equal([100, 100, 150, 200], new[] { 0, .5f, .75f, 3 }.Select(progress => (int)gradient.Evaluate(progress).Red));
        Assert.Equal(.25f, gradient.OpacityAt(.75f));
    }

    [Fact]
    public void Easing_functions_are_continuous_and_end_at_1()
    {
        const float Step = .01f;
        foreach (var field in typeof(Ease).GetFields().Where(field => field.FieldType == typeof(Ease)))
        {
            var ease = (Ease)field.GetValue(null)!;
            Assert.Equal(0, ease.Evaluate(0));
            Assert.Equal(1, ease.Evaluate(1));
            for (float t = 0; t < 1; t += Step)
            {
                float change = MathF.Abs(ease.Evaluate(t + Step) - ease.Evaluate(t));
                Assert.True(change < .2f, $"{field.Name} jumps at {t}");
            }
            if (field.Name.StartsWith("InOut")) Assert.Equal(.5f, ease.Evaluate(.5f), 1e-4f);
        }
    }

    [Fact]
    public void Easing_functions_have_their_typical_shape()
    {
        Assert.Equal(.75f, Ease.Default.Evaluate(.5f));
        Assert.Equal(1.1f, Ease.OutBack.Evaluate(.58f), .001f);
        Assert.Equal(.75f, Ease.OutBounce.Evaluate(1.5f / 2.75f), 1e-4f);
    }
}
