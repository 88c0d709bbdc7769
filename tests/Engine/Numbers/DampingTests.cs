namespace Toybox.Engine.Tests;

public sealed class DampingTests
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
}
