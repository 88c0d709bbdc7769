namespace Toybox.Engine.Tests;

public sealed class FixedTimestepTests
{
    [Theory]
    [InlineData(24)]
    [InlineData(30)]
    [InlineData(59)]
    [InlineData(60)]
    [InlineData(75)]
    [InlineData(144)]
    public void Number_of_steps_per_second_does_not_depend_on_the_display(int frameRate)
    {
        const int Seconds = 10;
        const int ExpectedSteps = 60 * Seconds;
        var timestep = new FixedTimestep();
        var random = new Random(1);
        int totalSteps = 0;
        int unevenFrames = 0;

        for (int i = 0; i < frameRate * Seconds; i++)
        {
            double jitter = .1 * (random.NextDouble() - .5);
            int steps = timestep.TakeSteps((1 + jitter) / frameRate);
            totalSteps += steps;
            if (steps != 1) unevenFrames++;
        }

        Assert.InRange(totalSteps, ExpectedSteps - 12, ExpectedSteps + 12);

        if (frameRate == 60) Assert.InRange(unevenFrames, 0, 2);
    }

    [Fact]
    public void Long_frame_takes_a_limited_number_of_steps() => Assert.InRange(new FixedTimestep().TakeSteps(30), 1, 15);
}
