namespace Toybox.Engine.Tests;

public sealed class DampingWithoutTimeTests
{
    [Fact]
    public void Damping_without_duration_is_immediate()
    {
        float speed = 5;
        Assert.Equal(7, Smooth.Damp(1, 7, ref speed, smoothTime: 0, deltaTime: 1f / 60));

        speed = 5;
        Assert.Equal(7, Smooth.Damp(1, 7, ref speed, smoothTime: 1e-30f, deltaTime: 1f / 60));
        Assert.Equal(0, speed);
    }

    [Fact]
    public void Damping_without_elapsed_time_does_nothing()
    {
        float speed = 5;
        Assert.Equal(1, Smooth.Damp(1, 7, ref speed, smoothTime: .3f, deltaTime: 0));
        Assert.Equal(5, speed);
    }
}
