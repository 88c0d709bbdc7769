namespace Toybox;

/// <summary>Coroutine that runs the steps of an iterator over several frames.</summary>
public sealed class Coroutine : IAsyncOperation
{
    readonly CoroutineRunner owner;
    readonly IEnumerator<Wait> steps;
    List<Coroutine>? waiters;
    PendingWait pending;
    bool isStepping;

    internal Coroutine(CoroutineRunner owner, IEnumerator<Wait> steps)
    {
        this.owner = owner;
        this.steps = steps;
    }

    /// <summary>The number of running coroutines in all scenes.</summary>
    public static int Count => Coroutines.Count;

    public bool IsRunning { get; private set; } = true;

    /// <summary>Whether the coroutine has run to its end. Remains false if it was stopped.</summary>
    public bool IsDone { get; private set; }

    internal bool WaitsForFrameEnd => pending.Wait.Type == Wait.Kind.FrameEnd;

    /// <summary>
    /// Stops the coroutine and all coroutines that wait for it. Also stops the tween or child coroutine that it is waiting for, but not an
    /// independent coroutine. A coroutine that stops itself still runs until its next wait.
    /// </summary>
    public void Stop()
    {
        if (!IsRunning) return;
        Cancel();
        if (!isStepping) DisposeSteps();
    }

    internal bool IsDue
    {
        get
        {
            using var scope = Scenes.Within(owner.Object.Scene);
            return pending.IsDone;
        }
    }

    /// <summary>Runs the coroutine until its next wait.</summary>
    internal void Step()
    {
        using var scope = Scenes.Within(owner.Object.Scene);
        while (IsRunning)
        {
            bool hasNext = TryAdvance();
            bool wasStoppedByItsOwnStep = !IsRunning;
            if (wasStoppedByItsOwnStep)
            {
                if (hasNext) AdoptLastWait();
                DisposeSteps();
                return;
            }
            if (!hasNext)
            {
                Complete();
                return;
            }
            if (BeginWait()) return;
        }
    }

    // Runs the iterator up to its next wait. Returns false if it has ended or thrown an exception.
    bool TryAdvance()
    {
        isStepping = true;
        try { return steps.MoveNext(); }
        catch (Exception error)
        {
            Log.Exception(error, owner);
            return false;
        }
        finally { isStepping = false; }
    }

    // Begins to wait for what the iterator has returned. Returns false if that is a coroutine that is already done.
    bool BeginWait()
    {
        pending = new(steps.Current);
        if (pending.Wait.Type == Wait.Kind.Steps)
        {
            pending = new(Coroutines.Start(owner, pending.Wait.Steps));
            if (!IsRunning) pending.Wait.Abandon();
        }
        var wait = pending.Wait;
        if (wait.Type is not (Wait.Kind.Coroutine or Wait.Kind.OwnCoroutine)) return true;
        var inner = wait.WaitedCoroutine;
        if (inner.IsDone) return false;
        if (inner.IsRunning) (inner.waiters ??= []).Add(this);
        else Stop();
        return true;
    }

    // Stores what a coroutine has yielded after it stopped itself, so that DisposeSteps also stops this operation.
    void AdoptLastWait() => pending = new(steps.Current);

    void DisposeSteps()
    {
        pending.Wait.Abandon();
        steps.Dispose();
    }

    void Complete()
    {
        IsDone = true;
        MarkEnded();
        if (waiters is null) return;
        foreach (var waiter in waiters) waiter.Step();
        waiters = null;
    }

    void Cancel()
    {
        MarkEnded();
        if (waiters is null) return;
        foreach (var waiter in waiters) waiter.Stop();
        waiters = null;
    }

    void MarkEnded()
    {
        IsRunning = false;
        owner.OwnCoroutines?.Remove(this);
    }
}
