using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class TransitionTests
{
    [Fact]
    public void Activity_begins_with_its_initial_sub_scene_and_loads_the_neighbours()
    {
        var activity = new TestActivity(5, system => system.initSceneName = "Row/C");
        activity.Open();
        Assert.Equal(["C entered", "OnTransitionTo C", "C reached"], activity.TakeEvents());
        Assert.Equal("BCD", activity.Loaded);
        Assert.Equal(2, activity.System.currentTransitionIndex);
        Assert.Equal(2f, MathF.Round(activity.System.floatTransitionValue, 3));
    }

    [Fact]
    public void Camera_moves_back_when_the_window_becomes_narrower()
    {
        var play = new TestActivity(2).Open().Wait(1);
        var initialPosition = Camera.Main!.Transform.Position;
        Screen.Resize(width: 960, height: 720);
        play.Wait(1);
        float distance = Vector3.Distance(initialPosition, Camera.Main.Transform.Position);
        Screen.Resize(width: 1280, height: 720);

        Assert.InRange(distance, 1, 20);
    }

    [Fact]
    public void Transition_raises_its_events_in_order_and_loads_the_next_neighbour()
    {
        var activity = new TestActivity(5, system => system.initSceneName = "Row/C");
        var play = activity.Open();

        activity.TakeEvents();
        activity.System.TransitionRight();
        // A second request during the transition is ignored.
        activity.System.TransitionRight();
        Assert.Equal(["SceneChanged", "OnTransitionStart", "C left", "D entered", "OnTransitionTo D"], activity.TakeEvents());
        Assert.Equal(3, activity.System.currentTransitionIndex);
        Assert.Equal(2, activity.System.previousTransitionIndex);
        Assert.True(activity.System.transitionInProgress);

        play.WaitUntil(() => activity.IsIdle, timeout: 3);
        Assert.Equal(["D reached", "SceneChangeCompleted"], activity.TakeEvents());
        Assert.Equal("CDE", activity.Loaded);
        Assert.Equal(3, activity.System.floatTransitionValue, .001f);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void Transitions_wrap_around_at_both_ends(int count)
    {
        var activity = new TestActivity(count);
        var play = activity.Open();
        activity.TakeEvents();
        string last = activity.Names[^1];
        activity.System.TransitionLeft();
        Assert.InRange(WaitAndGetLowestTransitionValue(activity, play), -.6f, -.4f);
        Assert.Equal(["SceneChanged", "OnTransitionStart", "A left", $"{last} entered", $"OnTransitionTo {last}", $"{last} reached",
            "SceneChangeCompleted"], activity.TakeEvents());
        Assert.Equal(count - 1, activity.System.currentTransitionIndex);
        Assert.Equal(0, activity.System.previousTransitionIndex);

        activity.System.TransitionRight();
        play.WaitUntil(() => activity.IsIdle, timeout: 3);
        Assert.Equal(0, activity.System.currentTransitionIndex);
        Assert.Equal(count - 1, activity.System.previousTransitionIndex);
        Assert.Equal(0, activity.System.floatTransitionValue, .001f);
    }

    /// <summary>Waits until the transition has ended. Returns its lowest transition value, or 0 if the value was never negative.</summary>
    static float WaitAndGetLowestTransitionValue(TestActivity activity, PlaySession play)
    {
        float lowestTransitionValue = 0;
        for (int i = 0; i < 180 && !activity.IsIdle; i++)
        {
            lowestTransitionValue = MathF.Min(lowestTransitionValue, activity.System.floatTransitionValue);
            play.Wait(Time.FrameSeconds);
        }
        return lowestTransitionValue;
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(5)]
    public void Interrupted_transitions_keep_the_events_consistent(int count)
    {
        var activity = new TestActivity(count, system => system.initSceneName = $"Row/{(char)('A' + count / 2)}");
        var play = activity.Open();
        var random = new Random(count);

        for (int round = 0; round < 60; round++)
        {
            if (random.Next(2) == 0) activity.System.TransitionLeft();
            else activity.System.TransitionRight();
            TouchRandomly(activity, play, random, maxPause: round % 2 == 0 ? .3f : 1.2f);
            play.WaitUntil(() => activity.IsIdle, timeout: 5);
            CheckInvariants(activity);
        }
    }

    static void TouchRandomly(TestActivity activity, PlaySession play, Random random, float maxPause)
    {
        for (int touches = random.Next(1, 4); touches > 0; touches--)
        {
            play.Wait(random.NextSingle() * maxPause);
            var finger = play.Touch(new Vector2(640, 400));
            play.Wait(random.NextSingle() * .2f);
            if (random.Next(3) > 0) finger.MoveTo(new Vector2(random.Next(100, 1180), 400), random.NextSingle() * .6f);
            if (random.Next(3) == 0) activity.System.TransitionRight();
            finger.Lift();
        }
    }

    /// <summary>
    /// Asserts that the player is in exactly one sub-scene, that its neighbours are loaded, and that each sub-scene was left before the
    /// next was entered.
    /// </summary>
    static void CheckInvariants(TestActivity activity)
    {
        int current = activity.System.currentTransitionIndex;
        Assert.Equal(current, activity.System.floatTransitionValue, .001f);
        int count = activity.Names.Length;
        Assert.Equal(string.Concat(activity.Names.Where((_, i) => IsCurrentOrNeighbour(i))), activity.Loaded);
        AssertEventsAlternate(activity);

        bool IsCurrentOrNeighbour(int index) => (index - current + count + 1) % count <= 2;
    }

    static void AssertEventsAlternate(TestActivity activity)
    {
        string? enteredScene = null;
        bool isReached = false;
        foreach (string transitionEvent in activity.events)
        {
            // Events of the whole activity do not begin with a sub-scene.
            if (transitionEvent.Split(' ') is not [var scene, var action] || !activity.Names.Contains(scene)) continue;
            if (action == "entered") Assert.Null(enteredScene);
            else Assert.Equal(scene, enteredScene);
            if (action == "reached") Assert.False(isReached);
            enteredScene = action == "left" ? null : scene;
            isReached = action == "reached";
        }
        Assert.Equal(activity.Names[activity.System.currentTransitionIndex], enteredScene);
        Assert.True(isReached);
    }

    [Fact]
    public void Touch_stops_the_transition_and_releasing_it_leads_to_the_nearest_sub_scene()
    {
        var activity = new TestActivity(3);
        var play = activity.Open();

        activity.System.TransitionRight();
        play.WaitUntil(() => activity.System.floatTransitionValue > .2f);
        activity.TakeEvents();
        var finger = play.Touch(new Vector2(640, 400));
        play.Wait(1);
        Assert.InRange(activity.System.floatTransitionValue, .2f, .49f);
        Assert.Empty(activity.TakeEvents());
        Assert.Equal(0, activity.System.currentTransitionIndex);

        finger.Lift().WaitUntil(() => activity.IsIdle);
        Assert.Equal(["SceneChanged", "OnTransitionStart", "B left", "A entered", "OnTransitionTo A", "A reached", "SceneChangeCompleted"],
            activity.TakeEvents());

        activity.System.TransitionRight();
        play.WaitUntil(() => activity.System.floatTransitionValue > .6f);
        activity.TakeEvents();
        play.Tap(new Vector2(640, 400)).WaitUntil(() => activity.IsIdle);
        Assert.Equal(["B reached", "SceneChangeCompleted"], activity.TakeEvents());
    }

    [Theory]
    // Slow swipes must have a minimum length. The view moves in the opposite direction.
    [InlineData(-.25f, 2, 1)]
    [InlineData(-.15f, 2, 0)]
    [InlineData(.25f, 2, 2)]
    // After half the distance, the sub-scene changes although the finger is still down.
    [InlineData(-.6f, 4, 1)]
    // A quick swipe may be shorter.
    [InlineData(-.15f, .15f, 1)]
    public void Swipe_changes_the_sub_scene_if_it_is_long_or_fast(float distance, float seconds, int expectedIndex)
    {
        var activity = new TestActivity(3);
        var play = activity.Open();
        float pixels = distance * Screen.Height / activity.System.transitionDragSensitivity;
        float start = 640 - pixels / 2;
        float threshold = MathF.Sign(distance) * Pointers.DragThreshold;

        var finger = play.Touch(new Vector2(start, 400)).MoveTo(new Vector2(start + threshold, 400), Time.FrameSeconds)
            .MoveTo(new Vector2(start + threshold + pixels, 400), seconds);
        if (MathF.Abs(distance) > .5f) Assert.Equal(expectedIndex, activity.System.currentTransitionIndex);

        if (seconds > 1) play.Wait(.2f);
        finger.Lift().WaitUntil(() => activity.IsIdle);
        Assert.Equal(expectedIndex, activity.System.currentTransitionIndex);
        Assert.Equal(expectedIndex, activity.System.floatTransitionValue, .001f);
    }

    [Theory]
    // Each drag starts in the sky, in the lower half where the figures stand, or at the edges of the screen.
    [InlineData(.5f, .9f, 1)]
    [InlineData(.5f, .1f, 0)]
    [InlineData(.15f, .45f, 0)]
    [InlineData(.05f, .1f, 2)]
    [InlineData(.95f, .1f, 1)]
    public void Drag_in_the_lower_half_does_not_change_the_sub_scene_except_at_the_edges(float x, float y, int expectedIndex)
    {
        var activity = new TestActivity(3);
        var play = activity.Open();
        var position = new Vector2(x, y) * Screen.Size;
        var finger = play.Touch(position);
        var offset = new Vector2(x < .1f ? 1 : -1, 0) * Screen.Width / 3;
        finger.MoveTo(position + offset, seconds: .5f).Lift().WaitUntil(() => activity.IsIdle);

        Assert.Equal(expectedIndex, activity.System.currentTransitionIndex);
    }

    [Theory]
    // Distances are between the finger and the centre of the object, as a fraction of the screen height.
    [InlineData(.17f, 0)]
    [InlineData(.25f, 1)]
    public void Only_drags_well_beside_an_object_change_the_sub_scene(float distance, int expectedIndex)
    {
        var activity = new TestActivity(3);
        var play = activity.Open();
        var kite = new SceneObject(name: "Kite");
        kite.Add<SphereCollider>().Radius = .35f;
        kite.Add<DraggableItem>();
        kite.Transform.Position = Camera.Main!.FromViewport(new(.5f, .8f, 15));
        play.Wait(.1f);
        var position = Camera.Main!.ToScreen(kite.Transform.Position).AsVector2() + new Vector2(distance * Screen.Height, 0);
        play.Touch(position).MoveTo(position - new Vector2(Screen.Width / 3, 0), seconds: .5f).Lift().WaitUntil(() => activity.IsIdle);

        Assert.Equal(expectedIndex, activity.System.currentTransitionIndex);
    }

    [Fact]
    public void Arrow_reacts_to_taps_but_not_to_long_presses_and_drags()
    {
        var activity = new TestActivity(3);
        var play = activity.Open();

        play.Tap("Right arrow").WaitUntil(() => activity.IsIdle);
        Assert.Equal(1, activity.System.currentTransitionIndex);

        play.Hold("Left arrow", seconds: 1.2f).WaitUntil(() => activity.IsIdle);
        Assert.Equal(1, activity.System.currentTransitionIndex);

        play.Touch("Left arrow").MoveTo(new Vector2(640, 300)).Lift().WaitUntil(() => activity.IsIdle);
        Assert.Equal(1, activity.System.currentTransitionIndex);

        play.Tap("Left arrow").WaitUntil(() => activity.IsIdle);
        Assert.Equal(0, activity.System.currentTransitionIndex);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Transitions_work_after_random_touches(bool sharesLandscape)
    {
        var activity = new TestActivity(5) { sharesLandscape = sharesLandscape };
        var play = activity.Open();
        var fuzzer = new TouchFuzzer(seed: 7);
        var visited = new HashSet<int>();

        for (int i = 0; i < 15; i++)
        {
            Pointers.Simulator = fuzzer;
            play.Wait(10);
            Pointers.Simulator = null;
            // The fuzzer may have removed the focus from the app during a swipe.
            Pointers.CancelAll();
            World.SetFocus(true);
            play.Wait(3);
            int index = activity.System.currentTransitionIndex;
            visited.Add(index);
            Assert.Equal(index, activity.System.floatTransitionValue, .001f);
            activity.System.TransitionRight();
            play.Wait(3);
            Assert.Equal((index + 1) % 5, activity.System.currentTransitionIndex);
        }

        Assert.True(visited.Count > 2);
    }

    [Fact]
    public void Delayed_transition_announces_its_start_immediately()
    {
        var activity = new TestActivity(3, system => system.transitionDelay = .5f);
        var play = activity.Open();

        activity.TakeEvents();
        activity.System.TransitionRight();
        activity.System.TransitionLeft();
        Assert.Equal(["OnTransitionStart"], activity.TakeEvents());

        play.Wait(.4f);
        Assert.Empty(activity.TakeEvents());

        play.Wait(.2f);
        Assert.Equal(["SceneChanged", "A left", "B entered", "OnTransitionTo B"], activity.TakeEvents());

        play.WaitUntil(() => activity.IsIdle);
        Assert.Equal(1, activity.System.currentTransitionIndex);
    }

    [Fact]
    public void Single_sub_scene_cannot_be_left()
    {
        var activity = new TestActivity(1);
        var play = activity.Open();
        activity.TakeEvents();
        var camera = Camera.Main!.Transform;
        var position = camera.Position;
        var finger = play.Touch(new Vector2(640, 400)).MoveTo(new Vector2(400, 400), seconds: .5f);
        Assert.Equal(position, camera.Position);

        finger.Lift();
        activity.System.TransitionRight();
        play.Wait(1);
        Assert.Empty(activity.TakeEvents());
        Assert.Equal(0f, MathF.Round(activity.System.floatTransitionValue, 3));
    }

    [Fact]
    public void Sub_scene_that_cannot_be_loaded_is_skipped_until_it_can()
    {
        World.Start();
        Screen.Resize(width: 1280, height: 720);
        var activity = new TestActivity(3, system => system.initSceneName = "Row/None");
        activity.brokenSubScenes.Add("A");
        Scenes.Load("Row");
        World.Simulate(2);
        // The activity begins with the next sub-scene.
        Assert.Equal(["B entered", "OnTransitionTo B", "B reached"], activity.TakeEvents());
        Assert.Equal("BC", activity.Loaded);

        activity.System.TransitionLeft();
        World.Simulate(1);
        Assert.Empty(activity.TakeEvents());
        Assert.Equal(1, activity.System.currentTransitionIndex);

        activity.brokenSubScenes.Clear();
        activity.System.TransitionRight();
        World.Simulate(2);
        Assert.Equal("ABC", activity.Loaded);
        Assert.Equal(2, activity.System.currentTransitionIndex);

        activity.System.TransitionRight();
        World.Simulate(2);
        Assert.Equal(0, activity.System.currentTransitionIndex);
    }

    [Fact]
    public void Activity_that_is_left_while_it_loads_is_unloaded_completely()
    {
        World.Start();
        var activity = new TestActivity(4);
        Scenes.Load("Row");
        while (activity.Loaded != "A") World.Step();
        Scenes.Open(new EmptyScene());
        World.Simulate(1);

        Assert.Equal("", activity.Loaded);
        Assert.Single(Scenes.Loaded);
        Assert.Null(TransitionSystem.Instance);
    }

    [Fact]
    public void Exception_in_an_event_handler_does_not_stop_the_transition()
    {
        World.Start();
        var activity = new TestActivity(3).With("B", data => data.OnTransitionIn += () => throw new InvalidOperationException("Not today"));
        Scenes.Load("Row");
        World.Simulate(1);
        activity.System.TransitionRight();
        World.Simulate(2);

        Assert.True(activity.IsIdle);
        Assert.Equal(["B reached", "SceneChangeCompleted"], activity.TakeEvents()[^2..]);
    }

    [Fact]
    public void Wrong_order_of_a_sub_scene_is_corrected_and_logged()
    {
        World.Start();
        var activity = new TestActivity(3).With("B", data => data.order = 2);
        var errors = new List<string>();
        void AddError(Log.Line line) => errors.Add(line.Text);
        Log.LineWritten += AddError;
        Scenes.Load("Row");
        World.Simulate(1);
        Log.LineWritten -= AddError;

        Assert.Contains("[TransitionSystem] Row/B takes itself for sub-scene 2, but it is 1.", errors);
        Assert.Equal([0, 1, 2], activity.System.transitions.Select(data => data!.order));
    }

    [Fact]
    public void Moving_the_view_does_not_allocate()
    {
        var activity = new TestActivity(3);
        activity.Open();
        activity.System.SetFloatTransitionValue(.1f);
        long allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
        for (float value = -.4f; value < .4f; value += .01f) activity.System.SetFloatTransitionValue(value);
        Assert.Equal(allocatedBefore, GC.GetAllocatedBytesForCurrentThread());
    }

    [Fact]
    public void Only_objects_of_the_current_sub_scene_are_in_the_active_scene()
    {
        var activity = new TestActivity(2);
        activity.Open();
        SceneObject current = Scenes.Find("Row/A")!.Roots.First();
        SceneObject next = Scenes.Find("Row/B")!.Roots.First();

        Assert.True(activity.System.IsInTheActiveScene(current));
        Assert.False(activity.System.IsInTheActiveScene(next));
        Assert.True(current.Get<IActiveSceneCheck>()!.IsActiveScene);
        Assert.False(next.Get<IActiveSceneCheck>()!.IsActiveScene);
        Assert.False(activity.System.IsInTheActiveScene(activity.System.Object));
    }

    sealed class EmptyScene : Scene
    {
        protected override void Build() { }
    }
}
