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

    sealed class Yard : Scene
    {
        public Action<Ball>? clicked;

        protected override void Build()
        {
            Add<Camera>(new(0, 0, -10));
            foreach (var (name, x, z) in new[] { ("Ball", -2f, 0f), ("Hidden", 1, 3), ("Hole", 3, 0) })
            {
                var ball = Add(name, new(x, 0, z)).Add<Ball>();
                ball.Add<SphereCollider>();
                ball.clicked = () => clicked?.Invoke(ball);
            }
            var wall = Add("Wall", new(.5f, 0, 1));
            wall.Add<BoxCollider>().Size = new(2, 3, .1f);
            wall.Add<Ball>();
            Add("Ghost");
        }
    }

    [Fact]
    public void Fingers_touch_what_a_person_would_touch()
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
    public void Whatever_is_logged_as_an_error_fails_loudly()
    {
        var play = PlaySession.Open(new Yard { clicked = _ => throw new InvalidOperationException("Burst") });
        Assert.Contains("Burst", Assert.Throws<PlayException>(() => play.Tap("Ball")).Message);
        play.Wait(1);
    }

    [Fact]
    public void Recorded_touches_play_again_to_the_same_end()
    {
        var play = PlaySession.Open<Yard>();
        var script = InputScript.StartRecording();
        play.Tap("Ball").Wait(.3f).Drag("Ball", new Vector3(-1, 1, 0)).PressKey(Key.Back);
        script.StopRecording();
        var end = play.Find("Ball").Transform.Position;

        play = PlaySession.Open<Yard>().Replay(InputScript.Parse("# again\n" + script)).Wait(.1f);
        Assert.Equal(1, play.Find<Ball>("Ball").clicks);
        Assert.True(Vector3.Distance(end, play.Find("Ball").Transform.Position) < .001f);
    }

    [Theory]
    [InlineData("0.5 press 1")]
    [InlineData("0.5 touch 1 0 0")]
    [InlineData("soon release 1")]
    [InlineData("0.5 key Any")]
    public void A_script_with_a_wrong_line_says_which(string line) =>
        Assert.Contains("Line 2", Assert.Throws<FormatException>(() => InputScript.Parse($"0 release 1\n{line}")).Message);

    [Fact]
    public void A_child_plays_the_same_for_the_same_seed_and_reaches_everything()
    {
        FuzzReport first = TouchFuzzer.Play(new Yard(), 60);
        FuzzReport again = TouchFuzzer.Play(new Yard(), 60);
        FuzzReport other = TouchFuzzer.Play(new Yard(), 60, seed: 2);
        Assert.True(first.HasPassed, first.ToString());
        Assert.Equal(first.TouchCounts, again.TouchCounts);
        Assert.NotEqual(first.TouchCounts, other.TouchCounts);
        Assert.Contains("Ball", first.TouchCounts);
        Assert.True(first.TouchCount > 50);
    }

    [Fact]
    public void A_child_finds_every_kind_of_fault()
    {
        foreach (var (fault, word) in new (Action<Ball>, string)[]
        {
            (_ => throw new InvalidOperationException("Burst"), "Burst"),
            (ball => ball.Transform.Position = new(float.NaN, 0, 0), "no place"),
            (ball => ball.Transform.Position = new(0, -2000, 0), "left the world"),
            (_ => { foreach (var collider in Scenes.FindAll<Collider>()) collider.IsEnabled = false; }, "stands still"),
            (ball => ball.Object.GetOrAdd<Patient>(), "has a cold"),
            (ball => { for (int i = 0; i < 10; i++) ball.RunCoroutine(Forever()); }, "pile up"),
        })
        {
            var report = TouchFuzzer.Play(new Yard { clicked = fault }, 400);
            Assert.Contains(report.Faults, found => found.Contains(word));
        }

        static IEnumerator<Wait> Forever()
        {
            while (true) yield return Wait.NextFrame;
        }
    }

    sealed class Patient : Component, IHealthCheck
    {
        readonly double caught = Time.Now + 1;

        public string? Problem => Time.Now > caught ? "has a cold" : null;
    }

    [Fact]
    public void Play_keeps_its_pace_whatever_the_display_does()
    {
        foreach (int rate in new[] { 24, 30, 59, 60, 75, 144 })
        {
            var beat = new FixedTimestep();
            var random = new Random(1);
            int steps = 0, uneven = 0;
            for (int i = 0; i < rate * 10; i++)
            {
                int now = beat.TakeSteps((1 + .1 * (random.NextDouble() - .5)) / rate);
                steps += now;
                if (now != 1) uneven++;
            }
            Assert.InRange(steps, 588, 612);
            if (rate == 60) Assert.InRange(uneven, 0, 2);
        }
        Assert.InRange(new FixedTimestep().TakeSteps(30), 1, 15);
    }
}
