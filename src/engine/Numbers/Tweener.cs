namespace Toybox;

/// <summary>
/// A value on its way from here to there. It sets out in the next frame, moves once a frame, and ends with whom it belongs to. All
/// settings return the glide itself, so that they can be written in a row; a callback that is set replaces the one before.
/// </summary>
public abstract class Tweener : IAsyncOperation, IDestroyable
{
    /// <summary>For <see cref="Repeat"/>: until it is killed.</summary>
    public const int Infinite = -1;

    readonly long madeIn = Time.Frame;
    readonly Scene? maker = Scenes.Running;
    Ease ease;
    LoopMode loop;
    float delay;
    int passes = 1;
    bool isUnscaled, isReady;
    double clock;
    object? tag;
    Func<bool>? condition;
    Action? started, moved, done, killed;

    internal Tweener(object target, float seconds, Ease? ease = null)
    {
        (Target, Seconds, this.ease) = (target, seconds > 0 ? seconds : 0, ease ?? Ease.Default);
        Tweens.Add(this);
    }

    internal enum Stage : byte { Ahead, UnderWay, Behind }

    /// <summary>Whom it moves, and with whom it ends.</summary>
    public object Target { get; }

    /// <summary>Not at its end yet, and not killed.</summary>
    public bool IsAlive { get; private set; } = true;

    /// <summary>Whichever way it has ended.</summary>
    public bool IsDone => !IsAlive;

    /// <summary>It stands still where it is, and goes on from there. What plays within a row is paused with the row.</summary>
    public bool IsPaused { get; set; }

    /// <summary>The row that plays it, if it does not play by itself.</summary>
    internal TweenSequence? Sequence { get; set; }

    /// <summary>How long it takes from its start to the end of its last pass.</summary>
    internal double Length => delay + Total;

    internal Stage Now { get; set; }

    /// <summary>Of one pass, without the delay.</summary>
    internal float Seconds { get; set; }

    // Without a length there is nothing to repeat for ever.
    double Total => Seconds <= 0 ? 0 : passes < 0 ? double.PositiveInfinity : (double)Seconds * passes;

    public Tweener Eased(Ease ease)
    {
        this.ease = ease;
        return this;
    }

    /// <summary>Waits before it sets out; only then does it look where it starts from.</summary>
    public Tweener After(float seconds)
    {
        delay = seconds;
        return this;
    }

    /// <param name="times">How often it runs in all, or <see cref="Infinite"/>.</param>
    public Tweener Repeat(int times, LoopMode loop = LoopMode.Restart)
    {
        (passes, this.loop) = (times == 0 ? 1 : times, loop);
        return this;
    }

    /// <summary>Goes on while play stands still.</summary>
    public Tweener Unscaled()
    {
        isUnscaled = true;
        return this;
    }

    /// <summary>A second name by which <see cref="Tweening.Kill"/> finds it: a text, an object.</summary>
    public Tweener Tagged(object tag)
    {
        this.tag = tag;
        return this;
    }

    /// <summary>Called when it sets out, after any delay.</summary>
    public Tweener WhenStarted(Action? call)
    {
        started = call;
        return this;
    }

    /// <summary>Called after each move.</summary>
    public Tweener WhenMoved(Action? call)
    {
        moved = call;
        return this;
    }

    /// <summary>Called when it has arrived, but not when it is killed before.</summary>
    public Tweener WhenDone(Action? call)
    {
        done = call;
        return this;
    }

    /// <summary>Called at its end, whichever way it comes: after <see cref="WhenDone"/>, or alone.</summary>
    public Tweener WhenKilled(Action? call)
    {
        killed = call;
        return this;
    }

    /// <summary>Kills it at the first move after which the condition no longer holds. Several conditions must all hold.</summary>
    public Tweener While(Func<bool> holds)
    {
        var others = condition;
        condition = others is null ? holds : () => others() && holds();
        return this;
    }

    /// <summary>Ends it where it is.</summary>
    public void Kill()
    {
        if (!IsAlive) return;
        IsAlive = false;
        Raise(killed);
        End();
    }

    /// <summary>Brings it to its end at once. An endless one ends with the pass that it is in.</summary>
    public void Finish()
    {
        if (!IsAlive) return;
        if (passes < 0) passes = (int)(Math.Max(clock - delay, 0) / Math.Max(Seconds, Time.Tolerance)) + 1;
        Play(Length);
        if (Sequence is null) Kill();
    }

    internal bool IsFor(object targetOrTag) => ReferenceEquals(Target, targetOrTag) || targetOrTag.Equals(tag);

    /// <summary>The world has ended; nobody is told.</summary>
    internal void Forget() => IsAlive = false;

    internal void Step()
    {
        if (!IsAlive || madeIn == Time.Frame) return;
        using var scope = Scenes.Within((Target as Component)?.Object.Scene ?? maker);
        if (!Target.IsAlive())
        {
            Kill();
            return;
        }
        float delta = isUnscaled ? Time.UnscaledDelta : Time.Delta;
        if (delta == 0 || IsPaused) return;
        clock += delta;
        Play(clock);
        if (Now == Stage.Behind) Kill();
    }

    /// <summary>Moves on to a time since its beginning.</summary>
    internal void Play(double time)
    {
        if (!IsAlive || Now == Stage.Behind || time < delay - Time.Tolerance || !Target.IsAlive()) return;
        if (Now == Stage.Ahead)
        {
            Now = Stage.UnderWay;
            Raise(started);
            if (!IsAlive) return;
        }
        bool arrives = time >= Length - Time.Tolerance;
        if (!Move(time - delay) || !arrives) return;
        Now = Stage.Behind;
        Raise(done);
    }

    /// <summary>Moves back to an earlier time, in a row that goes to and fro.</summary>
    internal void PlayBack(double time)
    {
        if (!IsAlive || Now == Stage.Ahead || time >= Length || !Target.IsAlive()) return;
        Now = time > delay ? Stage.UnderWay : Stage.Ahead;
        Move(time - delay);
    }

    /// <summary>Puts everything back to where it started from, and can then be played again.</summary>
    internal virtual void Rewind()
    {
        if (Now == Stage.Ahead) return;
        Now = Stage.Ahead;
        if (IsAlive && Target.IsAlive()) Show(0, 0);
    }

    /// <summary>Looks where it starts from.</summary>
    internal virtual void Begin() { }

    /// <param name="share">0 at the start and 1 at the end; some eases go beyond, and so do glides that go on and on.</param>
    internal abstract void Show(float share);

    internal virtual void Show(int pass, float share) => Show(ShareOf(pass, share) + (loop == LoopMode.Incremental ? pass : 0));

    internal virtual void End() { }

    internal bool GoesBack(int pass) => loop == LoopMode.PingPong && pass % 2 == 1;

    internal float ShareOf(int pass, float share) => ease.At(GoesBack(pass) ? 1 - share : share);

    internal void Raise(Action? call)
    {
        try { call?.Invoke(); }
        catch (Exception error) { Log.Exception(error, Target); }
    }

    // False if that was its last move, because somebody has killed it.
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
            if (time >= Total - Time.Tolerance) Show(Math.Max(passes, 1) - 1, 1);
            else
            {
                int pass = (int)(time / Seconds);
                Show(pass, (float)(time / Seconds - pass));
            }
            if (IsAlive) Raise(moved);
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
