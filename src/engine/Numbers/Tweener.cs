namespace Toybox;

/// <summary>
/// Tween, which changes a value over time. It starts in the next frame, is updated once per frame, and ends when its target is destroyed.
/// All configuration methods return the tween, so that calls can be chained. A new callback replaces the previous one.
/// </summary>
public abstract class Tweener : IAsyncOperation, IDestroyable
{
    /// <summary>Value for <see cref="Repeat"/>: the tween repeats until it is killed.</summary>
    public const int Infinite = -1;

    readonly long createdInFrame = Time.FrameCount;
    readonly Scene? creatorScene = SceneScope.Current;
    Ease ease;
    LoopMode loop;
    float delay;
    int passCount = 1;
    bool isUnscaled;
    bool hasCapturedStart;
    double elapsedSeconds;
    object? tag;
    Func<bool>? condition;
    Action? onStarted;
    Action? onUpdated;
    Action? onCompleted;
    Action? onEnded;

    internal Tweener(object target, float seconds, Ease? ease = null)
    {
        Target = target;
        SecondsPerPass = seconds > 0 ? seconds : 0;
        this.ease = ease ?? Ease.Default;
        Tweens.Add(this);
    }

    internal enum Stage : byte { Waiting, Running, Ended }

    /// <summary>Object to which the tween belongs. The tween ends when the object is destroyed.</summary>
    public object Target { get; }

    /// <summary>Whether the tween has neither finished nor been killed.</summary>
    public bool IsAlive { get; private set; } = true;

    /// <summary>Whether the tween has finished or been killed.</summary>
    public bool IsDone => !IsAlive;

    /// <summary>
    /// Whether the tween is paused at its current value. Has no effect on a tween in a sequence: pause the sequence instead.
    /// </summary>
    public bool IsPaused { get; set; }

    /// <summary>Sequence that contains the tween, or null.</summary>
    internal TweenSequence? Sequence { get; set; }

    /// <summary>Time from the start of the tween to the end of its last repetition, in seconds, including the delay.</summary>
    internal double SecondsWithDelay => delay + TotalSeconds;

    internal Stage CurrentStage { get; set; }

    /// <summary>Duration of one repetition of the tween in seconds, without the delay.</summary>
    internal float SecondsPerPass { get; set; }

    // Total duration of all repetitions. A tween without a duration cannot repeat endlessly.
    double TotalSeconds
    {
        get
        {
            if (SecondsPerPass <= 0) return 0;
            return IsEndless ? double.PositiveInfinity : (double)SecondsPerPass * passCount;
        }
    }

    bool IsEndless => passCount < 0;

    bool CanPlay => IsAlive && Target.IsAlive();

    public Tweener WithEase(Ease ease)
    {
        this.ease = ease;
        return this;
    }

    /// <summary>Sets the delay before the start, in seconds. The start value is read after the delay.</summary>
    public Tweener After(float seconds)
    {
        delay = seconds;
        return this;
    }

    /// <summary>Sets how many times the tween runs.</summary>
    /// <param name="times">Total number of repetitions, or <see cref="Infinite"/>.</param>
    public Tweener Repeat(int times, LoopMode loop = LoopMode.Restart)
    {
        passCount = times == 0 ? 1 : times;
        this.loop = loop;
        return this;
    }

    /// <summary>Makes the tween ignore <see cref="Time.Scale"/>, so that it continues while the game is paused.</summary>
    public Tweener IgnoreTimeScale()
    {
        isUnscaled = true;
        return this;
    }

    /// <summary>Sets a tag, such as a string. <see cref="Tweening.Kill"/> and similar methods find the tween by it.</summary>
    public Tweener WithTag(object tag)
    {
        this.tag = tag;
        return this;
    }

    /// <summary>Sets a callback that is called when the tween starts, after any delay.</summary>
    public Tweener WhenStarted(Action? callback)
    {
        onStarted = callback;
        return this;
    }

    /// <summary>Sets a callback that is called at each update, after the value has changed.</summary>
    public Tweener WhenUpdated(Action? callback)
    {
        onUpdated = callback;
        return this;
    }

    /// <summary>Sets a callback that is called when the tween has finished, but not if it is killed.</summary>
    public Tweener WhenDone(Action? callback)
    {
        onCompleted = callback;
        return this;
    }

    /// <summary>
    /// Sets a callback that is called when the tween has finished or been killed, after the <see cref="WhenDone"/> callback.
    /// </summary>
    public Tweener WhenEnded(Action? callback)
    {
        onEnded = callback;
        return this;
    }

    /// <summary>
    /// Sets a condition that is checked after each update. The tween is killed as soon as the condition is false. Several conditions can be
    /// set.
    /// </summary>
    public Tweener While(Func<bool> predicate)
    {
        var previous = condition;
        condition = previous is null ? predicate : () => previous() && predicate();
        return this;
    }

    /// <summary>Ends the tween at its current value.</summary>
    public void Kill()
    {
        if (!IsAlive) return;
        IsAlive = false;
        Raise(onEnded);
        End();
    }

    /// <summary>Jumps to the end value and ends the tween. An endless tween ends with its current repetition.</summary>
    public void CompleteNow()
    {
        if (!IsAlive) return;
        if (IsEndless) EndAfterCurrentPass();
        Play(SecondsWithDelay);
        if (Sequence is null) Kill();
    }

    void EndAfterCurrentPass() => passCount = (int)(Math.Max(elapsedSeconds - delay, 0) / Math.Max(SecondsPerPass, Time.Tolerance)) + 1;

    internal bool Matches(object targetOrTag) => ReferenceEquals(Target, targetOrTag) || targetOrTag.Equals(tag);

    /// <summary>Stops the tween without calling any callbacks. Called when the game world is destroyed.</summary>
    internal void Discard() => IsAlive = false;

    internal void Step()
    {
        if (!IsAlive || createdInFrame == Time.FrameCount) return;
        using var scope = Scenes.Within((Target as Component)?.Object.Scene ?? creatorScene);
        if (!Target.IsAlive())
        {
            Kill();
            return;
        }
        float delta = isUnscaled ? Time.UnscaledDelta : Time.Delta;
        if (delta == 0 || IsPaused) return;
        elapsedSeconds += delta;
        Play(elapsedSeconds);
        if (CurrentStage == Stage.Ended) Kill();
    }

    /// <summary>Advances to a time in seconds since the start, including the delay.</summary>
    internal void Play(double time)
    {
        if (!CanPlay || CurrentStage == Stage.Ended || time < delay - Time.Tolerance) return;
        if (CurrentStage == Stage.Waiting)
        {
            CurrentStage = Stage.Running;
            Raise(onStarted);
            if (!IsAlive) return;
        }
        bool isAtEnd = time >= SecondsWithDelay - Time.Tolerance;
        ApplyTime(time - delay);
        if (!IsAlive || !isAtEnd) return;
        CurrentStage = Stage.Ended;
        Raise(onCompleted);
    }

    /// <summary>Rewinds to an earlier time. Used by sequences that run backwards.</summary>
    internal void PlayBackwards(double time)
    {
        if (!CanPlay || CurrentStage == Stage.Waiting || time >= SecondsWithDelay) return;
        CurrentStage = time > delay ? Stage.Running : Stage.Waiting;
        ApplyTime(time - delay);
    }

    /// <summary>Restores the start value, so that the tween can run again.</summary>
    internal virtual void Rewind()
    {
        if (CurrentStage == Stage.Waiting) return;
        CurrentStage = Stage.Waiting;
        if (CanPlay) ApplyProgress(pass: 0, progress: 0);
    }

    /// <summary>Reads the start value. Called when the tween starts.</summary>
    internal virtual void CaptureStart() { }

    /// <summary>Sets the value for the current progress.</summary>
    /// <param name="progress">Progress from 0 to 1. Some easing functions and <see cref="LoopMode.Incremental"/> exceed this range.</param>
    internal abstract void ApplyProgress(float progress);

    internal virtual void ApplyProgress(int pass, float progress) =>
        ApplyProgress(ProgressOf(pass, progress) + (loop == LoopMode.Incremental ? pass : 0));

    internal virtual void End() { }

    internal bool RunsBackwards(int pass) => loop == LoopMode.PingPong && pass % 2 == 1;

    internal float ProgressOf(int pass, float progress) => ease.Evaluate(RunsBackwards(pass) ? 1 - progress : progress);

    internal void Raise(Action? callback)
    {
        try { callback?.Invoke(); }
        catch (Exception error) { Log.Exception(error, Target); }
    }

    // Updates the tween. Returns false if a callback or an exception has killed it.
    void ApplyTime(double time)
    {
        time = Math.Max(time, 0);
        try
        {
            if (!hasCapturedStart)
            {
                hasCapturedStart = true;
                CaptureStart();
            }
            if (time >= TotalSeconds - Time.Tolerance) ApplyProgress(Math.Max(passCount, 1) - 1, 1);
            else
            {
                int pass = (int)(time / SecondsPerPass);
                ApplyProgress(pass, (float)(time / SecondsPerPass - pass));
            }
            if (IsAlive) Raise(onUpdated);
            if (IsAlive && condition?.Invoke() == false) Kill();
        }
        catch (Exception error)
        {
            Log.Exception(error, Target);
            Kill();
        }
    }
}
