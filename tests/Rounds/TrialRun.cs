namespace Toybox.Rounds;

/// <summary>
/// One world in which a trial lets rounds play: it moves time on, holds the fingers, and ends the trial at the first error in the log or
/// name that nothing has.
/// </summary>
public sealed class TrialRun : IDisposable
{
    // Seconds that a player waits for a thing to come within reach, and after which he takes away what a child has put before it.
    const float ReachTimeout = 20;
    const float HesitationSeconds = 5;

    readonly TrialOptions options;
    readonly ErrorCollector errors = new();
    readonly List<Action> watches = [];
    readonly List<string> playedSounds = [];
    readonly List<string> goals = [];
    long breakAt = long.MaxValue;
    bool isRewarded;

    /// <param name="scene">Where it begins, if not in the round's own place.</param>
    internal TrialRun(TrialOptions setting, string? scene = null)
    {
        this.options = setting;
        Random = new(setting.Seed);
        Hand = new(setting.Seed) { IsSlow = setting.IsSlow };
        Tour = setting.NewRound().NewTour();
        Tour.TrialRun = this;
        Preferences.DeleteAll();
        Open(scene ?? Tour.Place, setting.Seed);
    }

    /// <summary>Raised after every frame.</summary>
    internal event Action? Stepped;

    internal Tour Tour { get; }

    internal Random Random { get; }

    /// <summary>How the player's hand misses now and then.</summary>
    internal TouchJitter Hand { get; }

    internal List<Finger> Fingers { get; } = [];

    internal List<StoryboardFrame> Frames { get; } = [];

    /// <summary>What is touched must be large and clear of buttons. Not so where a child may have left things anywhere.</summary>
    internal bool IsStrict { get; set; }

    /// <summary>Seconds for which the player looks at a reward before it goes on.</summary>
    internal float RewardPause { get; set; }

    /// <summary>What the trial is at, for the words of a failure.</summary>
    internal string Phase { get; set; } = "";

    /// <summary>The first line of a failure.</summary>
    internal string Heading => $"{options.Title}, at {Time.UnscaledNow:F1} s{(Phase == "" ? "" : $", {Phase}")}:\n";

    public void Step()
    {
        World.Step();
        if (errors.First is { } complaint) throw Failure(complaint);
        foreach (var watch in watches) watch();
        Stepped?.Invoke();
        if (Time.Frame >= breakAt) throw new RoundInterruptedException();
    }

    public void Run(float seconds)
    {
        for (int frame = FramesIn(seconds); frame > 0; frame--) Step();
    }

    /// <summary>The app is opened again on the next day: of all that was, only what is stored remains.</summary>
    internal void RestartNextDay()
    {
        Sound.Began -= HandleSound;
        Open(Tour.Place, options.Seed + 1);
    }

    /// <summary>Somebody presses F11, pulls at a corner or turns the tablet, whatever is going on.</summary>
    internal void ChangeWindow()
    {
        var (width, height) = TrialOptions.Windows[Random.Next(TrialOptions.Windows.Count)];
        Screen.Resize(width, height);
    }

    /// <summary>Lets time pass until something is so, and fails in its words if it never is.</summary>
    /// <param name="doing">What the finger does meanwhile.</param>
    /// <param name="step">Takes the place of one idle frame; time must pass in it.</param>
    public void WaitUntil(string until, Func<bool> condition, float atMost, string? doing = null, Action? step = null)
    {
        if (condition()) return;
        double start = Time.UnscaledNow;
        double noted = start;
        goals.Add(until);
        do
        {
            if (Time.UnscaledNow - start > atMost)
            {
                goals.RemoveAt(goals.Count - 1);
                throw Failure($"The player {(step is null && doing is null ? "waited" : "tried")} for {atMost:F0} seconds, "
                    + $"but it never came true that {until}"
                    + (doing is null ? "." : $" ({doing})."));
            }
            (step ?? Step)();
            if (Time.UnscaledNow - noted < .5) continue;
            noted = Time.UnscaledNow;
            AddFrame(doing is null ? $"… until {until}" : $"{doing}, until {until}",
                doing is null ? StoryboardFrame.Rank.Meanwhile : StoryboardFrame.Rank.Action);
        }
        while (!condition());
        goals.RemoveAt(goals.Count - 1);
        AddFrame(until, StoryboardFrame.Rank.Outcome);
    }

    /// <summary>Taps a thing if a finger gets at it right now.</summary>
    public bool TryTap(Target target)
    {
        if (Visibility.FindTouchPoint(target, isStrict: false, out var position) is not null) return false;
        var finger = PressAt(position);
        Run(.08f);
        finger.Lift();
        return true;
    }

    /// <summary>Pulls a thing along by so many heights of the picture, if a finger gets at it right now.</summary>
    public bool TryPull(Target target, float x)
    {
        if (Visibility.FindTouchPoint(target, isStrict: false, out var position) is not null) return false;
        var finger = PressAt(position).MoveBy(x, 0);
        // It stands where it is let go.
        Run(.2f);
        finger.Lift();
        return true;
    }

    /// <summary>Takes away what lies before a thing, or else taps whatever hides it: a drawer opens, and a sleeper gets up.</summary>
    internal void Uncover(SceneObject hidden)
    {
        if (Tour.TryBringBack(hidden)) return;
        if (Visibility.FindCover(hidden) is { } cover) PutAside(cover.Thing, cover.Spot);
        else if (Visibility.AreaOf(hidden) is { } area && Visibility.ListenerAt(area.Centre) is { } lid && !Tour.IsWayOut(lid)) TryTap(lid);
    }

    /// <summary>A failure with place, trial, seed and second; where pictures are wanted, with one of this moment.</summary>
    public RoundException Failure(string words)
    {
        string text = Heading + words;
        if (goals.Count > 0) text += $"\nIt was playing until {string.Join(", and for that until ", goals)}.";
        if (Frames.FindLast(moment => moment.Importance == StoryboardFrame.Rank.Action) is { } deed)
            text += $"\nThe last touch, at {deed.Frame * Time.Step:F1} s: {deed.Caption}.";
        if (options.FileFor($"failed {options.Trial}.jpg") is { } path && Camera.Main is not null)
        {
            Storyboard.SaveFailure(Fingers, path);
            text += $"\nA picture of this moment: {path}";
        }
        return new(text);
    }

    public void Dispose()
    {
        Sound.Began -= HandleSound;
        errors.Dispose();
        World.End();
        Screen.Resize(TrialOptions.DefaultWindow.Width, TrialOptions.DefaultWindow.Height);
    }

    internal static int FramesIn(float seconds) => (int)MathF.Round(seconds / Time.Step);

    /// <summary>A player who has just sat down, and knows nothing of what went before.</summary>
    internal Round NewRound()
    {
        var round = options.NewRound();
        round.Join(this);
        return round;
    }

    /// <summary>Plays the round once, to its end or for so many seconds. Then its fingers are still down.</summary>
    /// <returns>The seconds that it took.</returns>
    internal float Play(float? breakAfter = null)
    {
        double start = Time.UnscaledNow;
        isRewarded = false;
        if (breakAfter is { } seconds) breakAt = Time.Frame + FramesIn(seconds);
        try
        {
            NewRound().PlayThrough();
            if (!isRewarded) throw Failure("The round has ended without a reward.");
            breakAt = long.MaxValue;
            watches.Clear();
            LiftAll();
        }
        catch (RoundInterruptedException) { }
        catch (Exception error) when (error is not RoundException)
        {
            throw Failure($"The round itself has thrown {error}");
        }
        breakAt = long.MaxValue;
        watches.Clear();
        goals.Clear();
        return (float)(Time.UnscaledNow - start);
    }

    internal void LiftAll()
    {
        while (Fingers.Count > 0) Fingers[^1].Lift();
    }

    /// <param name="isTap">The finger will not stay down.</param>
    internal Finger Press(Target target, bool isTap = false)
    {
        var position = Find(target, Visibility.FindTouchPoint, "touch");
        return PressAt(target.Thing is { } sceneObject && (isTap || Pointers.CanBeDragged(sceneObject))
            ? Hand.Press(sceneObject, position) : position);
    }

    /// <summary>Where a target is seen, as soon as it is.</summary>
    internal Vector2 WaitForVisiblePoint(Target target) => Find(target, Visibility.FindVisiblePoint, "get to");

    internal void AddFrame(string words, StoryboardFrame.Rank rank) => Frames.Add(new(Time.Frame, words, rank));

    internal void Reward(string words)
    {
        isRewarded = true;
        Run(RewardPause);
        AddFrame(words, StoryboardFrame.Rank.Reward);
    }

    internal Func<bool> Watch(Func<bool> happens)
    {
        bool hasHappened = happens();
        watches.Add(() => hasHappened = hasHappened || happens());
        return () => hasHappened;
    }

    internal Func<bool> ListenFor(string sound)
    {
        int next = playedSounds.Count;
        return Watch(() =>
        {
            while (next < playedSounds.Count)
                if (playedSounds[next++].Contains(sound, StringComparison.OrdinalIgnoreCase)) return true;
            return false;
        });
    }

    void Open(string scene, int seed)
    {
        World.End();
        Screen.Resize(options.Window.Width, options.Window.Height);
        World.Start(seed);
        Sound.Began += HandleSound;
        Scenes.Load(PlaySet.EntrySceneFor(scene));
    }

    Finger PressAt(Vector2 position)
    {
        // Also one that the child has lifted just now is still heard of as its own.
        int id = 0;
        while (Fingers.Exists(down => down.Id == id) || Pointers.Fingers.Any(down => down.Id == id)) id++;
        var finger = new Finger(this, id, position);
        Fingers.Add(finger);
        Step();
        return finger;
    }

    Vector2 Find(Target target, PointFinder look, string verb)
    {
        double start = Time.UnscaledNow;
        double clearedAt = start;
        for (; ; Run(.1f))
        {
            if (look(target, IsStrict, out var position) is not { } hindrance) return position;
            if (Time.UnscaledNow - start > ReachTimeout)
                throw Failure($"For {ReachTimeout} seconds the player could not {verb} \"{target}\": {hindrance}.");
            if (IsStrict || Fingers.Count > 0 || Time.UnscaledNow - clearedAt < HesitationSeconds) continue;
            if (target.Thing is { } hidden && Visibility.FindCover(hidden) is { } cover) PutAside(cover.Thing, cover.Spot);
            clearedAt = Time.UnscaledNow;
        }
    }

    void PutAside(SceneObject cover, Vector2 position)
    {
        float[] places = [.. new[] { .2f, .35f, .5f, .65f, .8f }.Select(static x => x * Screen.Width)
            .Where(x => MathF.Abs(x - position.X) > Screen.Width / 4)];
        var finger = PressAt(position).MoveTo(position with { X = places[Random.Next(places.Length)] });
        AddFrame($"Put aside: {cover.Name}", StoryboardFrame.Rank.Action);
        finger.Lift();
    }

    void HandleSound(PlayingSound sound)
    {
        playedSounds.Add(sound.Name);
        errors.CheckLoop(sound);
    }

    delegate string? PointFinder(Target target, bool isStrict, out Vector2 position);
}
