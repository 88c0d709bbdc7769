namespace Toybox;

/// <summary>Coroutine that runs the steps of an iterator over several frames.</summary>
public sealed class Coroutine : IAsyncOperation
{
    readonly CoroutineRunner owner;
    readonly IEnumerator<Wait> steps;
    List<Coroutine>? waiters;
    PendingWait pending;
    Stage stage;
    bool isStepping;

    internal Coroutine(CoroutineRunner owner, IEnumerator<Wait> steps)
    {
        this.owner = owner;
        this.steps = steps;
    }

    enum Stage { Running, Done, Stopped }

    /// <summary>The number of running coroutines in all scenes.</summary>
    public static int Count => Coroutines.Count;

    public bool IsRunning => stage == Stage.Running;

    /// <summary>Whether the coroutine has run to its end. Remains false if it was stopped.</summary>
    public bool IsDone => stage == Stage.Done;

    internal bool WaitsForFrameEnd => pending.Wait.Type == Wait.Kind.FrameEnd;

    /// <summary>
    /// Stops the coroutine and all coroutines that wait for it. Also stops the tween or child coroutine that it is waiting for, but not an
    /// independent coroutine. A coroutine that stops itself still runs until its next wait.
    /// </summary>
    public void Stop()
    {
        if (!IsRunning) return;
        End(Stage.Stopped);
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
                End(Stage.Done);
                return;
            }
            if (TryBeginWait()) return;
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
    bool TryBeginWait()
    {
        pending = new(steps.Current);
        if (pending.Wait.Type == Wait.Kind.Steps) StartChild(pending.Wait.Steps);
        bool waitsForCoroutine = pending.Wait.Type is Wait.Kind.Coroutine or Wait.Kind.OwnCoroutine;
        return !waitsForCoroutine || TryWaitFor(pending.Wait.WaitedCoroutine);
    }

    // Waits for other steps, which may already stop this coroutine while they start.
    void StartChild(IEnumerator<Wait> childSteps)
    {
        pending = new(Coroutines.Start(owner, childSteps));
        if (!IsRunning) pending.Wait.Abandon();
    }

    // Returns false if the other coroutine is done. If it was stopped, this one stops too.
    bool TryWaitFor(Coroutine other)
    {
        if (other.IsDone) return false;
        if (other.IsRunning) (other.waiters ??= []).Add(this);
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

    // Coroutines that wait for this one continue if it is done, and stop if it was stopped.
    void End(Stage finalStage)
    {
        stage = finalStage;
        owner.OwnCoroutines?.Remove(this);
        if (waiters is null) return;
        foreach (var waiter in waiters)
        {
            if (IsDone) waiter.Step();
            else waiter.Stop();
        }
        waiters = null;
    }
}
