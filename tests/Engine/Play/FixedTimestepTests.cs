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

        int steps = CountStepsPerFrame(frameRate, Seconds).Sum();

        Assert.InRange(steps, ExpectedSteps - 12, ExpectedSteps + 12);
    }

    [Fact]
    public void Nearly_every_frame_takes_one_step_at_60_frames_per_second() =>
        Assert.InRange(CountStepsPerFrame(frameRate: 60, seconds: 10).Count(static steps => steps != 1), 0, 2);

    [Fact]
    public void Long_frame_takes_a_limited_number_of_steps() => Assert.InRange(new FixedTimestep().TakeSteps(30), 1, 15);

    // Returns the number of steps in each frame on a display whose frame times vary by five percent.
    static List<int> CountStepsPerFrame(int frameRate, int seconds)
    {
        var timestep = new FixedTimestep();
        var random = new Random(1);
        var stepCounts = new List<int>();
        for (int i = 0; i < frameRate * seconds; i++)
        {
            double jitter = .1 * (random.NextDouble() - .5);
            stepCounts.Add(timestep.TakeSteps((1 + jitter) / frameRate));
        }
        return stepCounts;
    }
}
