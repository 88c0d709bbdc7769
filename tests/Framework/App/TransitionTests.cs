using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class TransitionTests
{
    [Fact]
    public void An_activity_begins_with_its_first_sub_scene_and_has_the_neighbours_ready()
    {
        var row = new TestActivity(5, system => system.initSceneName = "Row/C");
        row.Open();
        Assert.Equal("C:in to:C C:reached", row.TakeEvents());
        Assert.Equal("BCD", row.Loaded);
        Assert.Equal(2, row.System.currentTransitionIndex);
        Assert.Equal(2f, MathF.Round(row.System.floatTransitionValue, 3));
    }

    [Fact]
    public void The_camera_stands_back_when_the_window_becomes_narrow_in_mid_play()
    {
        var play = new TestActivity(2).Open().Wait(1);
        var wide = Camera.Main!.Transform.Position;
        Screen.Resize(960, 720);
        play.Wait(1);
        float way = Vector3.Distance(wide, Camera.Main.Transform.Position);
        Screen.Resize(1280, 720);
        Assert.InRange(way, 1, 20);
    }

    [Fact]
    public void A_move_tells_everybody_in_turn_and_loads_the_next_neighbour()
    {
        var row = new TestActivity(5, system => system.initSceneName = "Row/C");
        var play = row.Open();
        row.TakeEvents();
        row.System.TransitionRight();
        // The second wish comes while the view is on its way.
        row.System.TransitionRight();
        Assert.Equal("changed start C:left D:in to:D", row.TakeEvents());
        Assert.Equal(3, row.System.currentTransitionIndex);
        Assert.Equal(2, row.System.previousTransitionIndex);
        Assert.True(row.System.transitionInProgress);
        play.WaitUntil(() => row.IsStill, atMost: 3);
        Assert.Equal("D:reached completed", row.TakeEvents());
        Assert.Equal("CDE", row.Loaded);
        Assert.Equal(3, row.System.floatTransitionValue, .001f);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void The_row_is_a_ring(int count)
    {
        var row = new TestActivity(count);
        var play = row.Open();
        row.TakeEvents();
        string last = row.Names[^1];
        row.System.TransitionLeft();
        float min = 0;
        for (int i = 0; i < 180 && !row.IsStill; i++)
        {
            min = MathF.Min(min, row.System.floatTransitionValue);
            play.Wait(Time.FrameSeconds);
        }
        Assert.InRange(min, -.6f, -.4f);
        Assert.Equal($"changed start A:left {last}:in to:{last} {last}:reached completed", row.TakeEvents());
        Assert.Equal(count - 1, row.System.currentTransitionIndex);
        Assert.Equal(0, row.System.previousTransitionIndex);
        row.System.TransitionRight();
        play.WaitUntil(() => row.IsStill, atMost: 3);
        Assert.Equal(0, row.System.currentTransitionIndex);
        Assert.Equal(count - 1, row.System.previousTransitionIndex);
        Assert.Equal(0, row.System.floatTransitionValue, .001f);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(5)]
    public void Whatever_interrupts_a_move_all_hear_in_turn_who_has_the_child(int count)
    {
        var row = new TestActivity(count, system => system.initSceneName = $"Row/{(char)('A' + count / 2)}");
        var play = row.Open();
        var random = new Random(count);
        for (int round = 0; round < 60; round++)
        {
            if (random.Next(2) == 0) row.System.TransitionLeft();
            else row.System.TransitionRight();
            for (int touch = random.Next(1, 4); touch > 0; touch--)
            {
                play.Wait(random.NextSingle() * (round % 2 == 0 ? .3f : 1.2f));
                int pointerId = play.Press(new Vector2(640, 400));
                play.Wait(random.NextSingle() * .2f);
                if (random.Next(3) > 0) play.Move(pointerId, new Vector2(random.Next(100, 1180), 400), random.NextSingle() * .6f);
                if (random.Next(3) == 0) row.System.TransitionRight();
                play.Release(pointerId);
            }
            play.WaitUntil(() => row.IsStill, atMost: 5);
            CheckInvariants(row);
        }
    }

    static void CheckInvariants(TestActivity row)
    {
        int current = row.System.currentTransitionIndex;
        Assert.Equal(current, row.System.floatTransitionValue, .001f);
        string name = row.Names[current];
        int count = row.Names.Length;
        Assert.Equal(string.Concat(row.Names.Where((_, i) => (i - current + count + 1) % count <= 2)), row.Loaded);
        string? host = null;
        bool isReached = false;
        foreach (string word in row.events)
            if (word.Split(':') is [var who, var what] && who != "to")
            {
                Assert.Equal(what == "in" ? null : host, what == "in" ? host : who);
                if (what == "reached") Assert.False(isReached);
                host = what == "left" ? null : who;
                isReached = what == "reached";
            }
        Assert.Equal(name, host);
        Assert.True(isReached);
    }

    [Fact]
    public void A_finger_stops_the_view_and_lets_it_go_to_the_nearest()
    {
        var row = new TestActivity(3);
        var play = row.Open();
        row.System.TransitionRight();
        play.WaitUntil(() => row.System.floatTransitionValue > .2f);
        row.TakeEvents();
        int pointerId = play.Press(new Vector2(640, 400));
        play.Wait(1);
        Assert.InRange(row.System.floatTransitionValue, .2f, .49f);
        Assert.Equal("", row.TakeEvents());
        Assert.Equal(0, row.System.currentTransitionIndex);
        play.Release(pointerId).WaitUntil(() => row.IsStill);
        Assert.Equal("changed start B:left A:in to:A A:reached completed", row.TakeEvents());

        row.System.TransitionRight();
        play.WaitUntil(() => row.System.floatTransitionValue > .6f);
        row.TakeEvents();
        play.Tap(new Vector2(640, 400)).WaitUntil(() => row.IsStill);
        Assert.Equal("B:reached completed", row.TakeEvents());
    }

    [Theory]
    // Slowly, and so far that the view has gone a share of the way; the finger draws the view the other way.
    [InlineData(-.25f, 2, 1)]
    [InlineData(-.15f, 2, 0)]
    [InlineData(.25f, 2, 2)]
    // Half the way is enough while the finger is still down.
    [InlineData(-.6f, 4, 1)]
    // A flick is short and fast.
    [InlineData(-.15f, .15f, 1)]
    public void A_swipe_moves_on_when_it_is_wide_or_fast(float way, float seconds, int target)
    {
        var row = new TestActivity(3);
        var play = row.Open();
        float pixels = way * Screen.Height / row.System.transitionDragSensitivity;
        float start = 640 - pixels / 2;
        int pointerId = play.Press(new Vector2(start, 400));
        play.Move(pointerId, new Vector2(start + MathF.Sign(way) * Pointers.DragThreshold, 400), Time.FrameSeconds);
        play.Move(pointerId, new Vector2(start + MathF.Sign(way) * Pointers.DragThreshold + pixels, 400), seconds);
        if (MathF.Abs(way) > .5f) Assert.Equal(target, row.System.currentTransitionIndex);
        if (seconds > 1) play.Wait(.2f);
        play.Release(pointerId).WaitUntil(() => row.IsStill);
        Assert.Equal(target, row.System.currentTransitionIndex);
        Assert.Equal(target, row.System.floatTransitionValue, .001f);
    }

    [Theory]
    // On the sky, beside people's feet, and at the edges of the picture.
    [InlineData(.5f, .9f, 1)]
    [InlineData(.5f, .1f, 0)]
    [InlineData(.15f, .45f, 0)]
    [InlineData(.05f, .1f, 2)]
    [InlineData(.95f, .1f, 1)]
    public void A_finger_that_misses_somebody_does_not_turn_the_page(float x, float y, int target)
    {
        var row = new TestActivity(3);
        var play = row.Open();
        var position = new Vector2(x, y) * Screen.Size;
        int pointerId = play.Press(position);
        play.Move(pointerId, position + new Vector2(x < .1f ? 1 : -1, 0) * Screen.Width / 3,
            .5f).Release(pointerId).WaitUntil(() => row.IsStill);
        Assert.Equal(target, row.System.currentTransitionIndex);
    }

    [Theory]
    // Shares of the picture's height between the finger and the middle of the thing.
    [InlineData(.17f, 0)]
    [InlineData(.25f, 1)]
    public void Nor_does_one_that_misses_a_thing_high_up(float beside, int target)
    {
        var row = new TestActivity(3);
        var play = row.Open();
        var kite = new SceneObject("Kite");
        kite.Add<SphereCollider>().Radius = .35f;
        kite.Add<DraggableItem>();
        kite.Transform.Position = Camera.Main!.FromViewport(new(.5f, .8f, 15));
        play.Wait(.1f);
        var position = Camera.Main.ToScreen(kite.Transform.Position).AsVector2() + new Vector2(beside * Screen.Height, 0);
        int pointerId = play.Press(position);
        play.Move(pointerId, position - new Vector2(Screen.Width / 3, 0), .5f).Release(pointerId).WaitUntil(() => row.IsStill);
        Assert.Equal(target, row.System.currentTransitionIndex);
    }

    [Fact]
    public void An_arrow_is_tapped_and_not_held()
    {
        var row = new TestActivity(3);
        var play = row.Open();
        play.Tap("Right arrow").WaitUntil(() => row.IsStill);
        Assert.Equal(1, row.System.currentTransitionIndex);
        play.Hold("Left arrow", 1.2f).WaitUntil(() => row.IsStill);
        Assert.Equal(1, row.System.currentTransitionIndex);
        int pointerId = play.Press("Left arrow");
        play.Move(pointerId, new Vector2(640, 300)).Release(pointerId).WaitUntil(() => row.IsStill);
        Assert.Equal(1, row.System.currentTransitionIndex);
        play.Tap("Left arrow").WaitUntil(() => row.IsStill);
        Assert.Equal(0, row.System.currentTransitionIndex);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void However_a_child_plays_with_arrows_and_swipes_the_view_can_always_move_on(bool sharesLand)
    {
        var row = new TestActivity(5) { sharesLandscape = sharesLand };
        var play = row.Open();
        var child = new TouchFuzzer(7);
        var visited = new HashSet<int>();
        for (int i = 0; i < 15; i++)
        {
            Pointers.Simulator = child;
            play.Wait(10);
            Pointers.Simulator = null;
            // It may have left the app in the middle of a swipe.
            Pointers.CancelAll();
            World.SetFocus(true);
            play.Wait(3);
            int before = row.System.currentTransitionIndex;
            visited.Add(before);
            Assert.Equal(before, row.System.floatTransitionValue, .001f);
            row.System.TransitionRight();
            play.Wait(3);
            Assert.Equal((before + 1) % 5, row.System.currentTransitionIndex);
        }
        Assert.True(visited.Count > 2);
    }

    [Fact]
    public void A_delayed_move_announces_itself_at_once()
    {
        var row = new TestActivity(3, system => system.transitionDelay = .5f);
        var play = row.Open();
        row.TakeEvents();
        row.System.TransitionRight();
        row.System.TransitionLeft();
        Assert.Equal("start", row.TakeEvents());
        play.Wait(.4f);
        Assert.Equal("", row.TakeEvents());
        play.Wait(.2f);
        Assert.Equal("changed A:left B:in to:B", row.TakeEvents());
        play.WaitUntil(() => row.IsStill);
        Assert.Equal(1, row.System.currentTransitionIndex);
    }

    [Fact]
    public void The_only_sub_scene_is_not_left()
    {
        var row = new TestActivity(1);
        var play = row.Open();
        row.TakeEvents();
        var eye = Camera.Main!.Transform;
        var position = eye.Position;
        int pointerId = play.Press(new Vector2(640, 400));
        play.Move(pointerId, new Vector2(400, 400), .5f);
        Assert.Equal(position, eye.Position);
        play.Release(pointerId);
        row.System.TransitionRight();
        play.Wait(1);
        Assert.Equal("", row.TakeEvents());
        Assert.Equal(0f, MathF.Round(row.System.floatTransitionValue, 3));
    }

    [Fact]
    public void Sub_scenes_that_cannot_be_loaded_are_left_out_until_they_can()
    {
        World.Start();
        Screen.Resize(1280, 720);
        var row = new TestActivity(3, system => system.initSceneName = "Row/None");
        row.brokenSubScenes.Add("A");
        Scenes.Load("Row");
        World.Simulate(2);
        // It begins with the next one.
        Assert.Equal("B:in to:B B:reached", row.TakeEvents());
        Assert.Equal("BC", row.Loaded);

        row.System.TransitionLeft();
        World.Simulate(1);
        Assert.Equal("", row.TakeEvents());
        Assert.Equal(1, row.System.currentTransitionIndex);
        row.brokenSubScenes.Clear();
        row.System.TransitionRight();
        World.Simulate(2);
        Assert.Equal("ABC", row.Loaded);
        Assert.Equal(2, row.System.currentTransitionIndex);
        row.System.TransitionRight();
        World.Simulate(2);
        Assert.Equal(0, row.System.currentTransitionIndex);
    }

    [Fact]
    public void Nothing_is_left_of_an_activity_that_is_left_while_it_loads()
    {
        World.Start();
        var row = new TestActivity(4);
        Scenes.Load("Row");
        while (row.Loaded != "A") World.Step();
        Scenes.Open(new Empty());
        World.Simulate(1);
        Assert.Equal("", row.Loaded);
        Assert.Single(Scenes.Loaded);
        Assert.Null(TransitionSystem.Instance);
    }

    [Fact]
    public void A_piece_that_fails_does_not_stop_the_move()
    {
        World.Start();
        var row = new TestActivity(3).With("B", data => data.OnTransitionIn += () => throw new InvalidOperationException("Not today"));
        Scenes.Load("Row");
        World.Simulate(1);
        row.System.TransitionRight();
        World.Simulate(2);
        Assert.True(row.IsStill);
        Assert.EndsWith("B:reached completed", row.TakeEvents());
    }

    [Fact]
    public void A_sub_scene_that_takes_itself_for_another_is_put_right()
    {
        World.Start();
        var row = new TestActivity(3).With("B", data => data.order = 2);
        var errors = new List<string>();
        Action<Log.Line> note = line => errors.Add(line.Text);
        Log.LineWritten += note;
        Scenes.Load("Row");
        World.Simulate(1);
        Log.LineWritten -= note;
        Assert.Contains("[TransitionSystem] Row/B takes itself for sub-scene 2, but it is 1.", errors);
        Assert.Equal([0, 1, 2], row.System.transitions.Select(data => data!.order));
    }

    [Fact]
    public void The_view_follows_a_finger_without_leaving_garbage()
    {
        var row = new TestActivity(3);
        row.Open();
        row.System.SetFloatTransitionValue(.1f);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (float value = -.4f; value < .4f; value += .01f) row.System.SetFloatTransitionValue(value);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [Fact]
    public void Only_what_stands_in_the_current_sub_scene_is_active()
    {
        var row = new TestActivity(2);
        row.Open();
        SceneObject here = Scenes.Find("Row/A")!.Roots.First();
        SceneObject there = Scenes.Find("Row/B")!.Roots.First();
        Assert.True(row.System.IsInTheActiveScene(here));
        Assert.False(row.System.IsInTheActiveScene(there));
        Assert.True(here.Get<IActiveSceneCheck>()!.IsActiveScene);
        Assert.False(there.Get<IActiveSceneCheck>()!.IsActiveScene);
        Assert.False(row.System.IsInTheActiveScene(row.System.Object));
    }

    sealed class Empty : Scene
    {
        protected override void Build() { }
    }
}
