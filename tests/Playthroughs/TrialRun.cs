namespace Toybox.Playthroughs;

/// <summary>
/// Run of an end-to-end test. Advances the game world frame by frame, simulates the player's fingers, and throws an exception at the first
/// logged error, missing animation or missing sound.
/// </summary>
public sealed class TrialRun : IDisposable
{
    // Timeout for a target to become touchable, in seconds.
    const float ReachTimeout = 20;

    // Delay before objects that cover a target are dragged away, in seconds. Objects are dragged away only after random touches, which may
    // leave them anywhere.
    const float UncoverDelay = 5;

    // Interval between two candidate frames for the storyboard while waiting, in seconds.
    const float StoryboardInterval = .5f;

    readonly TrialOptions options;
    readonly ErrorCollector errors = new();
    readonly SecondFinger? secondFinger;

    // Descriptions of the steps that the playthrough is currently trying to complete, the outermost first.
    readonly List<string> goals = [];

    // Number of the frame in which the playthrough is interrupted.
    long interruptFrame = long.MaxValue;
    bool isRewarded;

    /// <summary>Opens a scene in a new world.</summary>
    /// <param name="scene">Name of the scene, or null for the tested scene.</param>
    internal TrialRun(TrialOptions options, string? scene = null)
    {
        this.options = options;
        Random = new(options.Seed);
        TouchJitter = new(options.Seed) { IsSlow = options.IsSlow, HasSlippingTaps = options.HasSlippingTaps };
        if (options.HasSecondFinger) secondFinger = new(this, options.Seed);
        Navigator = options.CreatePlaythrough().CreateNavigator();
        Navigator.TrialRun = this;
        Preferences.DeleteAll();
        Open(scene ?? Navigator.SceneName, options.Seed);
    }

    /// <summary>Raised after every frame of the test.</summary>
    internal event Action? Stepped;

    internal SceneNavigator Navigator { get; }

    /// <summary>Random number generator for the choices of the playthrough, independent of the game's generator.</summary>
    internal Random Random { get; }

    /// <summary>Makes some of the simulated touches imprecise or slow.</summary>
    internal TouchJitter TouchJitter { get; }

    internal PlayObserver Observer { get; } = new();

    /// <summary>Simulated fingers that are currently on the screen.</summary>
    internal List<Finger> Fingers { get; } = [];

    /// <summary>Candidate frames for the storyboard.</summary>
    internal List<StoryboardFrame> Frames { get; } = [];

    /// <summary>
    /// Whether targets must be large enough and not covered by buttons. False after random touches, which may leave objects anywhere.
    /// </summary>
    internal bool IsStrict { get; set; }

    /// <summary>Delay between earning a reward and taking its screenshot, in seconds.</summary>
    internal float RewardPause { get; set; }

    /// <summary>Name of the current part of the test, for failure messages.</summary>
    internal string Phase { get; set; } = "";

    /// <summary>First line of failure messages, with scene, test, seed, time and phase.</summary>
    internal string Heading
    {
        get
        {
            string heading = $"{options.Title}, at {Time.UnscaledNow:F1} s";
            return Phase == "" ? $"{heading}:\n" : $"{heading}, {Phase}:\n";
        }
    }

    /// <summary>Advances the world by one frame.</summary>
    public void Step()
    {
        World.Step();
        if (errors.First is { } error) throw Failure(error);
        Observer.Update();
        secondFinger?.Update();
        Stepped?.Invoke();
        if (Time.FrameCount >= interruptFrame) throw new PlaythroughInterruptedException();
    }

    /// <summary>Advances the world by a duration in seconds.</summary>
    public void Simulate(float seconds)
    {
        for (int frame = FramesIn(seconds); frame > 0; frame--) Step();
    }

    /// <summary>Restarts the app with another seed, as if on the next day. Keeps only saved data.</summary>
    internal void RestartNextDay()
    {
        Sound.SoundStarted -= HandleSound;
        Open(Navigator.SceneName, options.Seed + 1);
    }

    /// <summary>Changes the window to a random size, as if the device were rotated.</summary>
    internal void ChangeWindow()
    {
        var (width, height) = TrialOptions.Windows[Random.Next(TrialOptions.Windows.Count)];
        Screen.Resize(width, height);
    }

    /// <summary>Advances the world until a condition is true. Throws an exception after the timeout.</summary>
    /// <param name="outcome">Description of the condition, for failure messages and storyboards.</param>
    /// <param name="timeout">Timeout in seconds.</param>
    /// <param name="gesture">Description of the gesture that is in progress, or null.</param>
    /// <param name="step">Replacement for <see cref="Step"/>, or null. Must advance the world by at least one frame.</param>
    public void WaitUntil(string outcome, Func<bool> condition, float timeout, string? gesture = null, Action? step = null)
    {
        if (condition()) return;
        goals.Add(outcome);
        string caption = gesture is null ? $"… until {outcome}" : $"{gesture}, until {outcome}";
        var rank = gesture is null ? StoryboardFrame.Rank.Meanwhile : StoryboardFrame.Rank.Action;
        bool isReached = StepUntil(condition, timeout, caption, rank, step ?? Step);
        goals.RemoveAt(goals.Count - 1);
        if (!isReached) throw CreateTimeoutFailure(outcome, timeout, gesture, step);
        AddFrame(outcome, StoryboardFrame.Rank.Outcome);
    }

    // Repeats a step until a condition is true, and adds frames to the storyboard on the way. Returns false after the timeout.
    bool StepUntil(Func<bool> condition, float timeout, string caption, StoryboardFrame.Rank rank, Action step)
    {
        double start = Time.UnscaledNow;
        double lastFrameTime = start;
        do
        {
            if (Time.UnscaledNow - start > timeout) return false;
            step();
            if (Time.UnscaledNow - lastFrameTime < StoryboardInterval) continue;
            lastFrameTime = Time.UnscaledNow;
            AddFrame(caption, rank);
        }
        while (!condition());
        return true;
    }

    PlaythroughException CreateTimeoutFailure(string outcome, float timeout, string? gesture, Action? step)
    {
        string verb = step is null && gesture is null ? "waited" : "tried";
        string touch = gesture is null ? "" : $" ({gesture})";
        return Failure($"The player {verb} for {timeout:F0} seconds, but it never came true that {outcome}{touch}.");
    }

    /// <summary>Taps a target. Does nothing if the target cannot be touched now.</summary>
    /// <returns>Whether it was tapped.</returns>
    public bool TryTap(Target target)
    {
        if (Visibility.FindTouchPoint(target, isStrict: false) is not { IsFree: true, Position: var position }) return false;
        var finger = PressAt(position);
        Simulate(.08f);
        finger.Lift();
        return true;
    }

    /// <summary>Drags a target horizontally. Does nothing if the target cannot be touched now.</summary>
    /// <param name="x">Distance to the right, as a fraction of the screen height.</param>
    /// <returns>Whether it was dragged.</returns>
    public bool TryDrag(Target target, float x)
    {
        if (Visibility.FindTouchPoint(target, isStrict: false) is not { IsFree: true, Position: var position }) return false;
        var finger = PressAt(position).MoveBy(x, 0);
        // Without this pause, the target would be thrown when it is released.
        Simulate(.2f);
        finger.Lift();
        return true;
    }

    /// <summary>
    /// Creates an exception whose message describes the state of the test. Also saves a screenshot if the options specify a folder.
    /// </summary>
    public PlaythroughException Failure(string description)
    {
        string message = Heading + description;
        if (goals.Count > 0) message += $"\nIt was playing until {string.Join(", and for that until ", goals)}.";
        if (Frames.FindLast(static frame => frame.Importance == StoryboardFrame.Rank.Action) is { } lastTouch)
            message += $"\nThe last touch, at {lastTouch.FrameNumber * Time.FrameSeconds:F1} s: {lastTouch.Caption}.";
        if (options.FileFor($"failed {options.Trial}.jpg") is { } path && Camera.Main is not null)
        {
            Storyboard.SaveFailure(Fingers, path);
            message += $"\nA picture of this moment: {path}";
        }
        return new(message);
    }

    public void Dispose()
    {
        Sound.SoundStarted -= HandleSound;
        errors.Dispose();
        World.End();
        Screen.Resize(TrialOptions.DefaultWindow.Width, TrialOptions.DefaultWindow.Height);
    }

    internal static int FramesIn(float seconds) => (int)MathF.Round(seconds / Time.FrameSeconds);

    /// <summary>Plays a new instance of the playthrough to its end, or until it is interrupted.</summary>
    /// <param name="breakAfter">Time after which the playthrough is interrupted, in seconds, or null. The fingers of an interrupted
    /// playthrough stay on the screen.</param>
    /// <returns>Duration of the playthrough, in seconds.</returns>
    internal float Play(float? breakAfter = null)
    {
        double start = Time.UnscaledNow;
        isRewarded = false;
        if (breakAfter is { } seconds) interruptFrame = Time.FrameCount + FramesIn(seconds);
        bool isComplete = false;
        try
        {
            RunPlaythrough();
            isComplete = true;
        }
        catch (PlaythroughInterruptedException) { }
        catch (Exception error) when (error is not PlaythroughException)
        {
            throw Failure($"The playthrough itself has thrown {error}");
        }
        finally
        {
            interruptFrame = long.MaxValue;
            Observer.Clear();
            goals.Clear();
        }
        if (isComplete) LiftAllFingers();
        return (float)(Time.UnscaledNow - start);
    }

    void RunPlaythrough()
    {
        var playthrough = options.CreatePlaythrough();
        playthrough.Join(this);
        playthrough.PlayThrough();
        if (!isRewarded) throw Failure("The playthrough has ended without a reward.");
    }

    internal void LiftAllFingers()
    {
        while (Fingers.Count > 0) Fingers[^1].Lift();
    }

    /// <summary>Waits until a target can be touched, and presses a finger on it.</summary>
    /// <param name="isTap">Whether the finger will be lifted without moving.</param>
    internal Finger Press(Target target, bool isTap = false)
    {
        var position = WaitForPoint(target, Visibility.FindTouchPoint, "touch");
        if (target.Object is { } sceneObject && (isTap || Pointers.CanBeDragged(sceneObject)))
            position = TouchJitter.ChoosePressPosition(sceneObject, position);
        return PressAt(position);
    }

    /// <summary>Waits until a target is on the screen, and returns its position in pixels.</summary>
    internal Vector2 WaitForVisiblePoint(Target target) => WaitForPoint(target, Visibility.FindVisiblePoint, "get to");

    /// <summary>Adds the current frame to the candidates for the storyboard.</summary>
    /// <param name="caption">Caption of the frame.</param>
    internal void AddFrame(string caption, StoryboardFrame.Rank rank) => Frames.Add(new(Time.FrameCount, caption, rank));

    internal void RecordReward(string caption)
    {
        isRewarded = true;
        Simulate(RewardPause);
        AddFrame(caption, StoryboardFrame.Rank.Reward);
    }

    void Open(string scene, int seed)
    {
        World.End();
        Screen.Resize(options.Window.Width, options.Window.Height);
        Screen.Dpi = options.Dpi;
        World.Start(seed);
        Sound.SoundStarted += HandleSound;
        Scenes.Load(PlaySet.PrepareEntryScene(scene));
    }

    internal Finger PressAt(Vector2 position)
    {
        // The pointer IDs of random touches are in use until their last events have been processed.
        int id = 0;
        while (Fingers.Exists(finger => finger.Id == id) || Pointers.Fingers.Any(pointer => pointer.Id == id)) id++;
        var finger = new Finger(this, id, position);
        Fingers.Add(finger);
        Step();
        return finger;
    }

    // Repeats a search until it finds a screen position of a target. Meanwhile, drags away objects that cover the target.
    Vector2 WaitForPoint(Target target, Func<Target, bool, TouchPoint> find, string verb)
    {
        double start = Time.UnscaledNow;
        double lastUncoverTime = start;
        while (true)
        {
            var (position, obstacle) = find(target, IsStrict);
            if (obstacle is null) return position;
            if (Time.UnscaledNow - start > ReachTimeout)
                throw Failure($"For {ReachTimeout} seconds the player could not {verb} \"{target}\": {obstacle}.");
            bool canUncover = !IsStrict && Fingers.Count == 0;
            if (canUncover && Time.UnscaledNow - lastUncoverTime >= UncoverDelay)
            {
                if (target.Object is { } hidden) new CoverRemover(this).TryDragCoverAside(hidden);
                lastUncoverTime = Time.UnscaledNow;
            }
            Simulate(.1f);
        }
    }

    void HandleSound(PlayingSound sound)
    {
        Observer.AddSound(sound.Name);
        errors.CheckSound(sound);
    }
}
