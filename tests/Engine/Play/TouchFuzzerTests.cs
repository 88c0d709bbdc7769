namespace Toybox.Engine.Tests;

public sealed class TouchFuzzerTests
{
    [Fact]
    public void Fuzzer_is_deterministic_and_reaches_all_objects()
    {
        FuzzReport first = TouchFuzzer.Play(new Yard(), seconds: 60);
        FuzzReport repeated = TouchFuzzer.Play(new Yard(), seconds: 60);
        FuzzReport withOtherSeed = TouchFuzzer.Play(new Yard(), seconds: 60, seed: 2);

        Assert.True(first.HasPassed, first.ToString());
        Assert.Equal(first.TouchCounts, repeated.TouchCounts);
        Assert.NotEqual(first.TouchCounts, withOtherSeed.TouchCounts);
        Assert.Contains("Ball", first.TouchCounts);
        Assert.True(first.TouchCount > 50);
    }

    [Fact]
    public void Fuzzer_finds_all_kinds_of_faults()
    {
        (Action<Ball> CauseFault, string Message)[] cases =
        [
            (_ => throw new InvalidOperationException("Burst"), "Burst"),
            (ball => ball.Transform.Position = new(float.NaN, 0, 0), "no place"),
            (ball => ball.Transform.Position = new(0, -2000, 0), "left the world"),
            (_ => DisableAllColliders(), "stands still"),
            (ball => ball.Object.GetOrAdd<FailingHealthCheck>(), "has a cold"),
            (StartEndlessCoroutines, "pile up"),
        ];
        foreach (var (causeFault, message) in cases)
        {
            var report = TouchFuzzer.Play(new Yard { clicked = causeFault }, seconds: 400);
            Assert.Contains(report.Faults, fault => fault.Contains(message));
        }

        static void DisableAllColliders()
        {
            foreach (var collider in Scenes.FindAll<Collider>()) collider.IsEnabled = false;
        }

        static void StartEndlessCoroutines(Ball ball)
        {
            for (int i = 0; i < 10; i++) ball.RunCoroutine(Forever());
        }

        static IEnumerator<Wait> Forever()
        {
            while (true) yield return Wait.NextFrame;
        }
    }

    /// <summary>Test double for a health check, which reports a problem when the component is more than one second old.</summary>
    sealed class FailingHealthCheck : Component, IHealthCheck
    {
        readonly double failureTime = Time.Now + 1;

        public string? Problem => Time.Now > failureTime ? "has a cold" : null;
    }
}
