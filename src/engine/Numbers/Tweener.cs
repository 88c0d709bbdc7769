namespace Toybox;

/// <summary>
/// A tween: changes a value over time. It starts in the next frame, is updated once per frame, and ends when its target is destroyed. All
/// settings return the tween, so that calls can be chained. A new callback replaces the previous one.
/// </summary>
public abstract class Tweener : IAsyncOperation, IDestroyable
{
    /// <summary>For <see cref="Repeat"/>: repeats until the tween is killed.</summary>
    public const int Infinite = -1;

    readonly long createdInFrame = Time.Frame;
    readonly Scene? creatorScene = Scenes.Running;
    Ease ease;
    LoopMode loop;
    float delay;
    int passes = 1;
    bool isUnscaled;
    bool isReady;
    double clock;
    object? tag;
    Func<bool>? condition;
    Action? started;
    Action? updated;
    Action? done;
    Action? killed;

    internal Tweener(object target, float seconds, Ease? ease = null)
    {
        Target = target;
        Seconds = seconds > 0 ? seconds : 0;
        this.ease = ease ?? Ease.Default;
        Tweens.Add(this);
    }

    internal enum Stage : byte { Waiting, Running, Ended }

    /// <summary>The object that the tween belongs to. The tween ends when its target is destroyed.</summary>
    public object Target { get; }

    /// <summary>Whether the tween has neither finished nor been killed.</summary>
    public bool IsAlive { get; private set; } = true;

    /// <summary>Whether the tween has finished or been killed.</summary>
    public bool IsDone => !IsAlive;

    /// <summary>Whether the tween is paused at its current value. No effect on a tween in a sequence: pause the sequence instead.</summary>
    public bool IsPaused { get; set; }

    /// <summary>The sequence that plays the tween, or null.</summary>
    internal TweenSequence? Sequence { get; set; }

    /// <summary>Seconds from the start to the end of the last pass, including the delay.</summary>
    internal double Length => delay + TotalSeconds;

    internal Stage State { get; set; }

    /// <summary>The duration of one pass in seconds, without the delay.</summary>
    internal float Seconds { get; set; }

    // A tween without a duration cannot repeat endlessly.
    double TotalSeconds
    {
        get
        {
            if (Seconds <= 0) return 0;
            return passes < 0 ? double.PositiveInfinity : (double)Seconds * passes;
        }
    }

    public Tweener Eased(Ease ease)
    {
        this.ease = ease;
        return this;
    }

    /// <summary>Sets a delay in seconds. The start value is read after the delay.</summary>
    public Tweener After(float seconds)
    {
        delay = seconds;
        return this;
    }

    /// <summary>Sets how often the tween runs.</summary>
    /// <param name="times">The number of passes in all, or <see cref="Infinite"/>.</param>
    public Tweener Repeat(int times, LoopMode loop = LoopMode.Restart)
    {
        passes = times == 0 ? 1 : times;
        this.loop = loop;
        return this;
    }

    /// <summary>Makes the tween ignore <see cref="Time.Scale"/>, so that it continues while game time stands still.</summary>
    public Tweener Unscaled()
    {
        isUnscaled = true;
        return this;
    }

    /// <summary>Sets a tag, such as a string, by which <see cref="Tweening.Kill"/> and similar methods find the tween.</summary>
    public Tweener Tagged(object tag)
    {
        this.tag = tag;
        return this;
    }

    /// <summary>Sets a callback for the start of the tween, after any delay.</summary>
    public Tweener WhenStarted(Action? call)
    {
        started = call;
        return this;
    }

    /// <summary>Sets a callback for each update, after the value has changed.</summary>
    public Tweener WhenUpdated(Action? call)
    {
        updated = call;
        return this;
    }

    /// <summary>Sets a callback for when the tween has finished. Not called if the tween is killed.</summary>
    public Tweener WhenDone(Action? call)
    {
        done = call;
        return this;
    }

    /// <summary>
    /// Sets a callback for the end of the tween, whether finished or killed. Called after the <see cref="WhenDone"/> callback.
    /// </summary>
    public Tweener WhenKilled(Action? call)
    {
        killed = call;
        return this;
    }

    /// <summary>Kills the tween after the first update for which a condition is false. Several conditions must all be true.</summary>
    public Tweener While(Func<bool> holds)
    {
        var others = condition;
        condition = others is null ? holds : () => others() && holds();
        return this;
    }

    /// <summary>Ends the tween at its current value.</summary>
    public void Kill()
    {
        if (!IsAlive) return;
        IsAlive = false;
        Raise(killed);
        End();
    }

    /// <summary>Jumps to the end value and ends the tween. An endless tween ends with its current pass.</summary>
    public void Finish()
    {
        if (!IsAlive) return;
        if (passes < 0) passes = (int)(Math.Max(clock - delay, 0) / Math.Max(Seconds, Time.Tolerance)) + 1;
        Play(Length);
        if (Sequence is null) Kill();
    }

    internal bool Matches(object targetOrTag) => ReferenceEquals(Target, targetOrTag) || targetOrTag.Equals(tag);

    /// <summary>Ends the tween without calling any callback. Used when the world ends.</summary>
    internal void Discard() => IsAlive = false;

    internal void Step()
    {
        if (!IsAlive || createdInFrame == Time.Frame) return;
        using var scope = Scenes.Within((Target as Component)?.Object.Scene ?? creatorScene);
        if (!Target.IsAlive())
        {
            Kill();
            return;
        }
        float delta = isUnscaled ? Time.UnscaledDelta : Time.Delta;
        if (delta == 0 || IsPaused) return;
        clock += delta;
        Play(clock);
        if (State == Stage.Ended) Kill();
    }

    /// <summary>Moves on to a time in seconds since the start. The time includes the delay.</summary>
    internal void Play(double time)
    {
        if (!IsAlive || State == Stage.Ended || time < delay - Time.Tolerance || !Target.IsAlive()) return;
        if (State == Stage.Waiting)
        {
            State = Stage.Running;
            Raise(started);
            if (!IsAlive) return;
        }
        bool arrives = time >= Length - Time.Tolerance;
        if (!Move(time - delay) || !arrives) return;
        State = Stage.Ended;
        Raise(done);
    }

    /// <summary>Moves back to an earlier time, in a sequence that runs back and forth.</summary>
    internal void PlayBackwards(double time)
    {
        if (!IsAlive || State == Stage.Waiting || time >= Length || !Target.IsAlive()) return;
        State = time > delay ? Stage.Running : Stage.Waiting;
        Move(time - delay);
    }

    /// <summary>Restores the start value, so that the tween can be played again.</summary>
    internal virtual void Rewind()
    {
        if (State == Stage.Waiting) return;
        State = Stage.Waiting;
        if (IsAlive && Target.IsAlive()) Show(0, 0);
    }

    /// <summary>Reads the start value.</summary>
    internal virtual void Begin() { }

    /// <param name="progress">The progress from 0 to 1. Some easing functions and <see cref="LoopMode.Incremental"/> go beyond.</param>
    internal abstract void Show(float progress);

    internal virtual void Show(int pass, float progress) => Show(ProgressOf(pass, progress) + (loop == LoopMode.Incremental ? pass : 0));

    internal virtual void End() { }

    internal bool GoesBack(int pass) => loop == LoopMode.PingPong && pass % 2 == 1;

    internal float ProgressOf(int pass, float progress) => ease.Evaluate(GoesBack(pass) ? 1 - progress : progress);

    internal void Raise(Action? call)
    {
        try { call?.Invoke(); }
        catch (Exception error) { Log.Exception(error, Target); }
    }

    // Returns false if a callback or an exception has killed the tween.
    bool Move(double time)
    {
        time = Math.Max(time, 0);
        try
        {
            if (!isReady)
            {
                isReady = true;
                Begin();
            }
            if (time >= TotalSeconds - Time.Tolerance) Show(Math.Max(passes, 1) - 1, 1);
            else
            {
                int pass = (int)(time / Seconds);
                Show(pass, (float)(time / Seconds - pass));
            }
            if (IsAlive) Raise(updated);
            if (IsAlive && condition?.Invoke() == false) Kill();
        }
        catch (Exception error)
        {
            Log.Exception(error, Target);
            Kill();
        }
        return IsAlive;
    }
}
