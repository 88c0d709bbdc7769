namespace Toybox;

/// <summary>
/// UI fuzzer (monkey tester) that plays like a three-year-old: it taps, drags, flings and swipes at random with several fingers, and
/// prefers objects that are moving or have just been released. The same seed gives the same input. Use
/// <see cref="Play(string, float, int)"/> to test a scene, or set the fuzzer as <see cref="Pointers.Simulator"/> of a running world.
/// </summary>
public sealed class TouchFuzzer : IInputSimulator
{
    const int Fingers = 5;

    // Number of frames between two searches for touchable objects.
    const int ScanInterval = 30;
    const int UiScanInterval = 600;

    // The system cancels one in so many random touches.
    const int CancelOdds = 50;

    readonly Random random;
    readonly FuzzTargetChooser chooser;
    readonly FuzzGestures gestures;
    readonly FuzzFocus focus;
    readonly FuzzPauses pauses;
    readonly FuzzFinger[] fingers = [.. Enumerable.Range(0, Fingers).Select(id => new FuzzFinger(id))];
    int frame;

    public TouchFuzzer(int seed = 1)
    {
        random = new(seed);
        chooser = new(random);
        gestures = new(random, chooser);
        focus = new(random);
        pauses = new(random);
        foreach (var finger in fingers) finger.FramesToNextTouch = FuzzPauses.BeforeFirstTouch(finger.Id);
    }

    public int TouchCount => Statistics.TouchCount;

    /// <summary>Filter that returns true for objects that must not be touched, such as a button that leaves the scene.</summary>
    public Predicate<SceneObject>? Avoids { get; init; }

    internal TouchStatistics Statistics { get; } = new();

    /// <summary>Number of objects that can currently be touched.</summary>
    internal int TargetCount => chooser.Targets.Count;

    /// <summary>
    /// Runs a monkey test: plays a scene in a new world with random touches, without a window and faster than real time. Returns a report
    /// with all errors.
    /// </summary>
    /// <param name="scene">Registered name of the scene.</param>
    public static FuzzReport Play(string scene, float seconds, int seed = 1) =>
        FuzzRun.Play(scene, () => Scenes.Load(scene), seconds, seed);

    /// <summary>
    /// Runs a monkey test: plays a scene in a new world with random touches, without a window and faster than real time. Returns a report
    /// with all errors.
    /// </summary>
    public static FuzzReport Play(Scene scene, float seconds, int seed = 1) =>
        FuzzRun.Play(scene.GetType().Name, () => Scenes.Open(scene), seconds, seed);

    /// <summary>Sends the random touches of the current frame: moves all fingers and begins new touches.</summary>
    public void SendInput()
    {
        Statistics.CountReachedObjects();
        if (frame % ScanInterval == 0) UpdateTargets();
        frame++;
        if (focus.IsLost) focus.Wait();
        else if (focus.TryLose()) ForgetTouches();
        else
            foreach (var finger in fingers) UpdateFinger(finger);
    }

    /// <summary>
    /// Lifts all fingers and stops the test input. To continue, set the fuzzer as <see cref="Pointers.Simulator"/> again.
    /// </summary>
    public void Stop()
    {
        Pointers.Simulator = null;
        foreach (var finger in fingers)
        {
            if (finger.IsDown) Pointers.Release(finger.Id);
            finger.Reset();
        }
        focus.Restore();
    }

    void UpdateTargets()
    {
        var targets = chooser.Targets;
        targets.FindToys();
        if (Pointers.HitTesters.Count > 0 && frame % UiScanInterval == 0) targets.FindUiElements();
        for (int i = 0; i < targets.Count; i++) Statistics.AddTouchable(targets[i].Object);
    }

    // The world cancels all touches when it loses the focus.
    void ForgetTouches()
    {
        foreach (var finger in fingers) finger.Reset();
        Statistics.DiscardLastTouches();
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

    void Advance(FuzzFinger finger)
    {
        var held = finger.HeldObject;
        finger.Advance(random);
        if (finger.IsDown || held is null) return;
        chooser.OnReleased(held);
        finger.FramesToNextTouch = pauses.BeforeQuickReturn() ?? finger.FramesToNextTouch;
    }

    // Tries again in the next frame if the touch would reach an avoided object.
    void BeginTouch(FuzzFinger finger)
    {
        if (chooser.ChooseTemptingPosition() is { } position) BeginTemptingTouch(finger, position);
        else BeginRandomTouch(finger);
    }

    void BeginTemptingTouch(FuzzFinger finger, Vector2 position)
    {
        if (MustAvoid(position)) return;
        Start(finger, gestures.CreateForTemptingTarget(position));
        finger.FramesToNextTouch = pauses.AfterTemptingTouch();
    }

    void BeginRandomTouch(FuzzFinger finger)
    {
        Vector2 position = chooser.ChoosePosition();
        Vector2 offset = random.NextOffset() * Screen.Height;
        if (MustAvoid(position)) return;
        bool endsWithCancel = random.HappensOnceIn(CancelOdds);
        Start(finger, gestures.Create(position, offset) with { EndsWithCancel = endsWithCancel });
        finger.FramesToNextTouch = pauses.AfterRandomTouch(finger.Id);
    }

    void Start(FuzzFinger finger, FuzzFinger.Gesture gesture)
    {
        finger.StartGesture(gesture);
        Statistics.AddTouch(finger.Id);
    }

    bool MustAvoid(Vector2 position) =>
        Avoids is not null && TouchTolerance.FindPressTarget(position) is { } sceneObject && Avoids(sceneObject);
}
