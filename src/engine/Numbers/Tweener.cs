namespace Toybox;

/// <summary>
/// Base class for tweens, which animate a value over time. A tween starts in the next frame and ends when its target is destroyed.
/// Configure it with the methods in <see cref="TweenSettings"/>.
/// </summary>
public abstract class Tweener : IAsyncOperation, IDestroyable
{
    /// <summary>Loop count for <see cref="TweenSettings.Repeat"/>: the tween loops until it is killed.</summary>
    public const int Infinite = -1;

    readonly long createdInFrame = Time.FrameCount;
    readonly Scene? creatorScene = SceneScope.Current;
    bool hasCapturedStart;
    double elapsedSeconds;

    internal Tweener(object target, float seconds, Ease? ease = null)
    {
        Target = target;
        Timing = new(seconds > 0 ? seconds : 0, ease ?? Ease.Default);
        Tweens.Add(this);
    }

    internal enum Stage : byte { Waiting, Running, Ended }

    /// <summary>Object that the tween belongs to. The tween ends when the object is destroyed.</summary>
    public object Target { get; }

    /// <summary>Whether the tween has neither completed nor been killed.</summary>
    public bool IsAlive { get; private set; } = true;

    /// <summary>Whether the tween has completed or been killed.</summary>
    public bool IsDone => !IsAlive;

    /// <summary>
    /// Whether the tween is paused at its current value. Has no effect on a tween in a sequence: pause the sequence instead.
    /// </summary>
    public bool IsPaused { get; set; }

    internal TweenTiming Timing { get; set; }

    internal bool IgnoresTimeScale { get; set; }

    internal object? Tag { get; set; }

    /// <summary>Condition that is checked after each update. The tween is killed as soon as it is false.</summary>
    internal Func<bool>? Condition { get; set; }

    internal Action? Started { get; set; }

    internal Action? Updated { get; set; }

    internal Action? Completed { get; set; }

    internal Action? Ended { get; set; }

    /// <summary>Sequence that contains the tween, or null.</summary>
    internal TweenSequence? Sequence { get; set; }

    internal Stage CurrentStage { get; set; }

    bool CanPlay => IsAlive && Target.IsAlive();

    /// <summary>Ends the tween immediately, at its current value.</summary>
    public void Kill()
    {
        if (!IsAlive) return;
        IsAlive = false;
        Raise(Ended);
        End();
    }

    /// <summary>Completes the tween immediately, at its end value. An endless tween ends with its current repetition.</summary>
    public void CompleteNow()
    {
        if (!IsAlive) return;
        if (Timing.IsEndless) Timing = Timing.EndingAfter(elapsedSeconds);
        AdvanceTo(Timing.SecondsWithDelay);
        if (Sequence is null) Kill();
    }

    internal bool Matches(object targetOrTag) => ReferenceEquals(Target, targetOrTag) || targetOrTag.Equals(Tag);

    /// <summary>Kills the tween without calling any callbacks. Called when the game world is destroyed.</summary>
    internal void KillSilently() => IsAlive = false;

    internal void Step()
    {
        if (!IsAlive || createdInFrame == Time.FrameCount) return;
        using var scope = Scenes.Within((Target as Component)?.Object.Scene ?? creatorScene);
        if (!Target.IsAlive())
        {
            Kill();
            return;
        }
        float delta = IgnoresTimeScale ? Time.UnscaledDelta : Time.Delta;
        if (delta == 0 || IsPaused) return;
        elapsedSeconds += delta;
        AdvanceTo(elapsedSeconds);
        if (CurrentStage == Stage.Ended) Kill();
    }

    /// <summary>Advances the tween to a time in seconds since its start, including the delay.</summary>
    internal void AdvanceTo(double time)
    {
        if (!CanPlay || CurrentStage == Stage.Ended || time < Timing.Delay - Time.Tolerance) return;
        if (CurrentStage == Stage.Waiting) Start();
        if (!IsAlive) return;
        bool isAtEnd = time >= Timing.SecondsWithDelay - Time.Tolerance;
        ApplyTime(time - Timing.Delay);
        if (IsAlive && isAtEnd) Finish();
    }

    /// <summary>Rewinds the tween to an earlier time. Used by sequences that run backwards.</summary>
    internal void RewindTo(double time)
    {
        if (!CanPlay || CurrentStage == Stage.Waiting || time >= Timing.SecondsWithDelay) return;
        CurrentStage = time > Timing.Delay ? Stage.Running : Stage.Waiting;
        ApplyTime(time - Timing.Delay);
    }

    /// <summary>Rewinds the tween to its start, so that it can run again.</summary>
    internal virtual void Rewind()
    {
        if (CurrentStage == Stage.Waiting) return;
        CurrentStage = Stage.Waiting;
        if (CanPlay) RestoreStart();
    }

    /// <summary>Reads the start value. Called when the tween starts.</summary>
    internal virtual void CaptureStart() { }

    /// <summary>Sets the tweened value for an eased progress.</summary>
    /// <param name="progress">Progress from 0 to 1. Some easing functions and <see cref="LoopMode.Incremental"/> exceed this range.</param>
    internal abstract void ApplyProgress(float progress);

    /// <summary>Sets the tweened value for a time within a pass.</summary>
    /// <param name="pass">Index of the pass, as in <see cref="TweenTiming"/>.</param>
    /// <param name="fraction">Completed fraction of the pass before easing, from 0 to 1.</param>
    internal virtual void ApplyPass(int pass, float fraction) =>
        ApplyProgress(Timing.GetProgress(pass, fraction) + (Timing.Loop == LoopMode.Incremental ? pass : 0));

    internal virtual void End() { }

    /// <summary>Restores the start value when the tween is rewound.</summary>
    private protected virtual void RestoreStart() => ApplyPass(pass: 0, fraction: 0);

    internal void Raise(Action? callback)
    {
        try { callback?.Invoke(); }
        catch (Exception error) { Log.Exception(error, Target); }
    }

    void Start()
    {
        CurrentStage = Stage.Running;
        Raise(Started);
    }

    void Finish()
    {
        CurrentStage = Stage.Ended;
        Raise(Completed);
    }

    // Sets the value for a time in seconds, without the delay. A callback, a condition or an exception may kill the tween.
    void ApplyTime(double time)
    {
        try
        {
            if (!hasCapturedStart)
            {
                hasCapturedStart = true;
                CaptureStart();
            }
            var (pass, fraction) = Timing.GetPassAt(Math.Max(time, 0));
            ApplyPass(pass, fraction);
            if (IsAlive) Raise(Updated);
            if (IsAlive && Condition?.Invoke() == false) Kill();
        }
        catch (Exception error)
        {
            Log.Exception(error, Target);
            Kill();
        }
    }
}
