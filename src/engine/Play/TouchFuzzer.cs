using System.Diagnostics;

namespace Toybox;

/// <summary>
/// Fuzz tester that plays like a three-year-old: it taps, drags, flings and swipes with several fingers. It prefers touchable objects,
/// especially moving and just released ones. The same seed gives the same input. Use <see cref="Play(string, float, int)"/> to test a
/// scene, or set the fuzzer as <see cref="Pointers.Simulator"/> of a running world.
/// </summary>
public sealed class TouchFuzzer : IInputSimulator
{
    const int Fingers = 5;

    // Number of frames between two searches for touchable objects.
    const int ScanInterval = 30;
    const int UiScanInterval = 600;

    // Time without any change after which the game counts as stuck, in seconds. Long cutscenes may stand still for a while.
    const int MaxStillSeconds = 60;

    // Duration after which a single frame counts as an endless loop, in real seconds.
    const int HangTimeoutSeconds = 60;

    // Time for which a released object is likely to be touched again, in seconds.
    const float TemptingSeconds = .5f;

    // Average number of frames between two losses of the focus, which is one minute, and the maximum duration of such a loss.
    const int FramesPerFocusLoss = 60 * 60;
    const int MaxUnfocusedFrames = 60;

    // Odds of one in so many, for touching the object that was just released, a moving object, or any position on the screen.
    const int ReleasedToyOdds = 2;
    const int MovingToyOdds = 5;
    const int AnywhereOdds = 6;

    readonly Random random;
    readonly FuzzFinger[] fingers = [.. Enumerable.Range(0, Fingers).Select(id => new FuzzFinger(id))];

    readonly FuzzTargets targets = new();
    readonly TouchStatistics statistics = new();
    int frame;
    int unfocusedFrames;
    (SceneObject Object, double Time)? lastReleased;

    public TouchFuzzer(int seed = 1)
    {
        random = new(seed);
        for (int i = 0; i < Fingers; i++) fingers[i].FramesToNextTouch = 30 + 200 * i;
    }

    public int TouchCount => statistics.TouchCount;

    /// <summary>Returns true for objects that must not be touched, such as a button that leaves the scene.</summary>
    public Predicate<SceneObject>? Avoids { get; init; }

    /// <summary>
    /// Starts a new world and plays a scene in it with random touches, without a window and faster than real time. Returns a report with
    /// all errors.
    /// </summary>
    /// <param name="scene">Registered name of the scene.</param>
    public static FuzzReport Play(string scene, float seconds, int seed = 1) => Play(scene, () => Scenes.Load(scene), seconds, seed);

    /// <summary>
    /// Starts a new world and plays a scene in it with random touches, without a window and faster than real time. Returns a report with
    /// all errors.
    /// </summary>
    public static FuzzReport Play(Scene scene, float seconds, int seed = 1) =>
        Play(scene.GetType().Name, () => Scenes.Open(scene), seconds, seed);

    static FuzzReport Play(string name, Action openScene, float seconds, int seed)
    {
        World.Start(seed);
        using var check = new WorldCheck(MaxStillSeconds);
        openScene();
        var fuzzer = new TouchFuzzer(seed);
        Pointers.Simulator = fuzzer;
        var stopwatch = Stopwatch.StartNew();
        long frameCount = (long)MathF.Round(seconds / Time.FrameSeconds);
        using var hangTimer = new Timer(_ => AbortHangingRun(name, seed), null, HangTimeoutSeconds * 1000, Timeout.Infinite);
        for (int frame = 0; frame < frameCount && !World.IsQuitting; frame++)
        {
            World.Step();
            check.UpdateHealthy();
            if (frame % ScanInterval != 0) continue;
            check.Inspect(fuzzer.TouchCount, fuzzer.targets.Count);
            hangTimer.Change(HangTimeoutSeconds * 1000, Timeout.Infinite);
        }
        double simulatedSeconds = Time.UnscaledNow;
        World.End();
        var statistics = fuzzer.statistics;
        return new(name, seed, simulatedSeconds, stopwatch.Elapsed.TotalSeconds, statistics.TouchCount, statistics.CountsByName,
            statistics.NeverTouched, check.MinCoroutineCounts, check.Faults);
    }

    // Called on a timer thread, since an endless frame cannot report itself.
    static void AbortHangingRun(string scene, int seed)
    {
        Console.Error.WriteLine($"{scene}, seed {seed}: play hangs in the frame at {Time.UnscaledNow:F2} seconds.");
        Environment.Exit(1);
    }

    /// <summary>Moves all fingers and begins new touches. Called once per frame.</summary>
    public void SendInput()
    {
        statistics.CountReachedObjects();
        bool isScanFrame = frame % ScanInterval == 0;
        frame++;
        if (isScanFrame) UpdateTargets();
        if (unfocusedFrames > 0)
        {
            unfocusedFrames--;
            if (unfocusedFrames == 0) World.SetFocus(true);
            return;
        }
        // About once a minute, the app loses the focus for a moment, as on a phone call.
        if (HappensOnceIn(FramesPerFocusLoss))
        {
            LoseFocus();
            return;
        }
        foreach (var finger in fingers) UpdateFinger(finger);
    }

    void UpdateFinger(FuzzFinger finger)
    {
        if (finger.IsDown)
        {
            Advance(finger);
            return;
        }
        finger.FramesToNextTouch--;
        if (finger.FramesToNextTouch <= 0) BeginTouch(finger);
    }

    void LoseFocus()
    {
        unfocusedFrames = random.Next(1, MaxUnfocusedFrames);
        World.SetFocus(false);
        foreach (var finger in fingers) finger.Reset();
        statistics.DiscardLastTouches();
    }

    /// <summary>Lifts all fingers and stops simulating input. To continue, set the fuzzer as the simulator again.</summary>
    public void Stop()
    {
        Pointers.Simulator = null;
        foreach (var finger in fingers)
        {
            if (finger.IsDown) Pointers.Release(finger.Id);
            finger.Reset();
        }
        unfocusedFrames = 0;
        World.SetFocus(true);
    }

    void Advance(FuzzFinger finger)
    {
        var held = FindHeldObject(finger);
        finger.Advance(random);
        if (finger.IsDown || held is null) return;
        lastReleased = (held, Time.UnscaledNow);
        // Sometimes the finger returns quickly, to grab an object that was just given to a character.
        if (HappensOnceIn(6)) finger.FramesToNextTouch = random.Next(1, 12);
    }

    static SceneObject? FindHeldObject(FuzzFinger finger)
    {
        foreach (var pointer in Pointers.Fingers)
        {
            if (pointer.Id == finger.Id) return pointer.IsDragging ? pointer.Dragged : null;
        }
        return null;
    }

    void BeginTouch(FuzzFinger finger)
    {
        if (TakeTemptingTarget() is { } temptingPosition)
        {
            BeginTouchAt(finger, temptingPosition);
            return;
        }
        Vector2 position = ChooseTarget();
        Vector2 offset = RandomOffset() * Screen.Height;
        if (MustAvoid(position)) return;
        bool endsWithCancel = HappensOnceIn(50);
        BeginRandomGesture(finger, position, offset, endsWithCancel);
        statistics.AddTouch(finger.Id);
        // The first finger is the busiest one. Sometimes a finger pauses for ten seconds.
        int pause = random.Next(60) * (1 + 4 * finger.Id);
        finger.FramesToNextTouch = pause + (HappensOnceIn(80) ? 600 : 0);
    }

    void BeginRandomGesture(FuzzFinger finger, Vector2 position, Vector2 offset, bool endsWithCancel)
    {
        // Upper limits of a random number from 0 to 99 for each gesture. The rest are scribbles.
        const int TapLimit = 45;
        const int LongPressLimit = 53;
        const int DragLimit = 78;
        const int FlingLimit = 88;
        const int SwipeLimit = 94;

        int choice = random.Next(100);
        if (choice < TapLimit) Start(position, after: random.Next(1, 12));
        else if (choice < LongPressLimit) Start(position + offset * .01f, moving: random.Next(20, 150));
        else if (choice < DragLimit)
            Start(ChooseTarget(), curve: offset * .3f, before: random.Next(10), moving: random.Next(8, 90), after: random.Next(60));
        else if (choice < FlingLimit) Start(position + offset, moving: random.Next(2, 8));
        else if (choice < SwipeLimit)
            Start(position with { X = random.NextSingle() * Screen.Width }, curve: offset * .1f, moving: random.Next(5, 20));
        else Start(position + offset * .2f, curve: offset, moving: random.Next(30, 240), after: random.Next(30));

        // Starts the gesture. The numbers are the frames before, during and after the movement.
        void Start(Vector2 destination, Vector2 curve = default, int before = 0, int moving = 0, int after = 0) =>
            finger.StartGesture(new(position, destination, curve, before, moving, after, endsWithCancel));
    }

    // Taps the target, drags it away, or releases it as soon as the drag has begun.
    void BeginTouchAt(FuzzFinger finger, Vector2 position)
    {
        if (MustAvoid(position)) return;
        var destination = position + RandomOffset() * Screen.Height;
        switch (random.Next(3))
        {
            case 0:
                finger.StartGesture(new(position, position, FramesAfter: random.Next(1, 6)));
                break;

            case 1:
                finger.StartGesture(new(position, destination, FramesMoving: random.Next(5, 40), FramesAfter: random.Next(10)));
                break;

            default:
                var shortDrag = Vector2.Normalize(destination - position) * 2 * Pointers.DragThreshold;
                finger.StartGesture(new(position, position + shortDrag, FramesMoving: 1));
                break;
        }
        statistics.AddTouch(finger.Id);
        finger.FramesToNextTouch = random.Next(40);
    }

    bool MustAvoid(Vector2 position) =>
        Avoids is not null && TouchTolerance.TargetAt(position) is { } sceneObject && Avoids(sceneObject);

    // Both components are between -0.5 and 0.5.
    Vector2 RandomOffset() => new(random.NextSingle() - .5f, random.NextSingle() - .5f);

    bool HappensOnceIn(int times) => random.Next(times) == 0;

    // Returns the position of the object that was just released or of a moving object. Often returns null, to choose another target.
    Vector2? TakeTemptingTarget()
    {
        if (lastReleased is var (released, time) && Time.UnscaledNow - time < TemptingSeconds && released.IsAlive
            && HappensOnceIn(ReleasedToyOdds))
        {
            lastReleased = null;
            return TouchTargets.FindTouchPoint(released);
        }
        if (targets.Moving.Count == 0 || !HappensOnceIn(MovingToyOdds)) return null;
        var moving = targets.Moving[random.Next(targets.Moving.Count)];
        return moving.IsAlive ? TouchTargets.FindTouchPoint(moving) : null;
    }

    // Returns the position of a random touchable object or, one time in six, any position on the screen.
    Vector2 ChooseTarget()
    {
        int choice = random.Next(Math.Max(targets.Count, 1));
        bool hitsAnywhere = targets.Count == 0 || HappensOnceIn(AnywhereOdds);
        if (hitsAnywhere) return new Vector2(random.NextSingle(), random.NextSingle()) * Screen.Size;
        // Children often miss the object by about a fingertip.
        return targets[choice].Position + 2 * Pointers.FingertipPixels * RandomOffset();
    }

    void UpdateTargets()
    {
        targets.FindToys();
        if (Pointers.HitTesters.Count > 0 && frame % UiScanInterval == 1) targets.FindUiElements();
        for (int i = 0; i < targets.Count; i++) statistics.AddTouchable(targets[i].Object);
    }
}
