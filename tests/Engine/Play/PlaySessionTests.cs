namespace Toybox.Engine.Tests;

public sealed class PlaySessionTests
{
    sealed class Ball : Component, IPointerClick, IDrag
    {
        public int clicks;
        public Action? clicked;

        public void OnPointerClick(PointerEvent pointer)
        {
            if (pointer.IsDragging) return;
            clicks++;
            clicked?.Invoke();
        }

        public void OnDrag(PointerEvent pointer) => Transform.Position = Camera.Main!.FromScreen(new(pointer.Position, 10));
    }

    /// <summary>Test scene with three balls. A wall covers the ball that is named "Hidden".</summary>
    sealed class Yard : Scene
    {
        public Action<Ball>? clicked;

        protected override void Build()
        {
            Add<Camera>(new(0, 0, -10));
            AddBall("Ball", new(-2, 0, 0));
            AddBall("Hidden", new(1, 0, 3));
            AddBall("Hole", new(3, 0, 0));
            var wall = Add("Wall", new(.5f, 0, 1));
            wall.Add<BoxCollider>().Size = new(2, 3, .1f);
            wall.Add<Ball>();
            Add("Ghost");
        }

        void AddBall(string name, Vector3 position)
        {
            var ball = Add(name, position).Add<Ball>();
            ball.Add<SphereCollider>();
            ball.clicked = () => clicked?.Invoke(ball);
        }
    }

    [Fact]
    public void Touches_reach_only_visible_objects()
    {
        var play = PlaySession.Open<Yard>();
        play.Tap("Ball").Tap("Ball");
        Assert.Equal(2, play.Find<Ball>("Ball").clicks);

        play.Drag("Ball", onto: "Hole");
        Assert.Equal(play.Find("Hole").Transform.Position.X, play.Find("Ball").Transform.Position.X, .01f);

        Assert.Contains("\"Wall\"", Assert.Throws<PlayException>(() => play.Tap("Hidden")).Message);
        Assert.Throws<PlayException>(() => play.Tap("Ghost"));
        Assert.Throws<PlayException>(() => play.Tap("Nobody"));
    }

    [Fact]
    public void Logged_error_fails_the_session()
    {
        var play = PlaySession.Open(new Yard { clicked = _ => throw new InvalidOperationException("Burst") });
        Assert.Contains("Burst", Assert.Throws<PlayException>(() => play.Tap("Ball")).Message);

        // An error that has been reported does not fail the next step again.
        Assert.Null(Record.Exception(() => play.Wait(1)));
    }

    [Fact]
    public void Recorded_input_can_be_replayed()
    {
        var recordedPlay = PlaySession.Open<Yard>();
        var script = InputScript.StartRecording();
        recordedPlay.Tap("Ball").Wait(.3f).Drag("Ball", new Vector3(-1, 1, 0)).PressKey(Key.Back);
        script.StopRecording();
        var expectedPosition = recordedPlay.Find("Ball").Transform.Position;

        var replay = PlaySession.Open<Yard>().Replay(InputScript.Parse("# again\n" + script)).Wait(.1f);

        Assert.Equal(1, replay.Find<Ball>("Ball").clicks);
        Assert.True(Vector3.Distance(expectedPosition, replay.Find("Ball").Transform.Position) < .001f);
    }

    [Theory]
    [InlineData("0.5 press 1")]
    [InlineData("0.5 touch 1 0 0")]
    [InlineData("soon release 1")]
    [InlineData("0.5 key Any")]
    public void Error_in_a_script_names_the_line(string line) =>
        Assert.Contains("Line 2", Assert.Throws<FormatException>(() => InputScript.Parse($"0 release 1\n{line}")).Message);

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
