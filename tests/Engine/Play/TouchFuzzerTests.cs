namespace Toybox.Engine.Tests;

public sealed class TouchFuzzerTests
{
    [Fact]
    public void Fuzzer_touches_objects_without_finding_a_fault_in_a_sound_scene()
    {
        var report = TouchFuzzer.Play(new Yard(), seconds: 60);

        Assert.True(report.HasPassed, report.ToString());
        Assert.Contains("Ball", report.TouchCounts);
        Assert.True(report.TouchCount > 50);
    }

    [Fact]
    public void Same_seed_gives_the_same_touches()
    {
        var first = TouchFuzzer.Play(new Yard(), seconds: 60);
        var repeated = TouchFuzzer.Play(new Yard(), seconds: 60);
        var withOtherSeed = TouchFuzzer.Play(new Yard(), seconds: 60, seed: 2);

        Assert.Equal(first.TouchCounts, repeated.TouchCounts);
        Assert.NotEqual(first.TouchCounts, withOtherSeed.TouchCounts);
    }

    [Fact]
    public void Fuzzer_finds_exceptions() => AssertFinds("Burst", static _ => throw new InvalidOperationException("Burst"));

    [Fact]
    public void Fuzzer_finds_objects_without_a_valid_position() =>
        AssertFinds("no place", static ball => ball.Transform.Position = new(float.NaN, 0, 0));

    [Fact]
    public void Fuzzer_finds_objects_that_fall_out_of_the_world() =>
        AssertFinds("left the world", static ball => ball.Transform.Position = new(0, -2000, 0));

    [Fact]
    public void Fuzzer_finds_a_scene_that_no_longer_responds() => AssertFinds("stands still", static _ =>
    {
        foreach (var collider in Scenes.FindAll<Collider>()) collider.IsEnabled = false;
    });

    [Fact]
    public void Fuzzer_finds_failed_health_checks() =>
        AssertFinds("has a cold", static ball => ball.Object.GetOrAdd<FailingHealthCheck>());

    [Fact]
    public void Fuzzer_finds_coroutines_that_pile_up()
    {
        AssertFinds("pile up", static ball =>
        {
            for (int i = 0; i < 10; i++) ball.RunCoroutine(RunForever());
        });

        static IEnumerator<Wait> RunForever()
        {
            while (true) yield return Wait.NextFrame;
        }
    }

    /// <summary>Asserts that the touch fuzzer reports a fault that occurs whenever a ball is clicked.</summary>
    /// <param name="fault">Text that the report must contain.</param>
    static void AssertFinds(string fault, Action<Ball> causeFault)
    {
        var report = TouchFuzzer.Play(new Yard { clicked = causeFault }, seconds: 400);

        Assert.Contains(report.Faults, message => message.Contains(fault));
    }

    /// <summary>Test double for a health check that reports a problem once the component is more than one second old.</summary>
    sealed class FailingHealthCheck : Component, IHealthCheck
    {
        readonly double failureTime = Time.Now + 1;

        public string? Problem => Time.Now > failureTime ? "has a cold" : null;
    }
}
