namespace Toybox;

/// <summary>Coroutine: runs the steps of an iterator over several frames.</summary>
public sealed class Coroutine : IAsyncOperation
{
    readonly CoroutineRunner owner;
    readonly IEnumerator<Wait> steps;
    List<Coroutine>? waiters;
    PendingWait currentWait;
    State state;
    bool isAdvancing;

    internal Coroutine(CoroutineRunner owner, IEnumerator<Wait> steps)
    {
        this.owner = owner;
        this.steps = steps;
    }

    enum State { Running, Done, Stopped }

    /// <summary>Number of running coroutines in all scenes.</summary>
    public static int Count => Coroutines.Count;

    public bool IsRunning => state == State.Running;

    /// <summary>Whether the coroutine has finished. Remains false if it was stopped.</summary>
    public bool IsDone => state == State.Done;

    internal bool WaitsForFrameEnd => currentWait.Wait.Type == Wait.Kind.FrameEnd;

    /// <summary>
    /// Stops the coroutine and all coroutines that wait for it. Also stops the tween or child coroutine that it is waiting for, but not an
    /// independent coroutine. A coroutine that stops itself still runs until its next wait.
    /// </summary>
    public void Stop()
    {
        if (!IsRunning) return;
        End(State.Stopped);
        if (!isAdvancing) DisposeSteps();
    }

    /// <summary>Whether the coroutine has finished its current wait and can resume.</summary>
    internal bool IsReadyToResume
    {
        get
        {
            using var scope = Scenes.Within(owner.Object.Scene);
            return currentWait.IsDone;
        }
    }

    /// <summary>Resumes the coroutine, and runs it until its next wait.</summary>
    internal void Resume()
    {
        using var scope = Scenes.Within(owner.Object.Scene);
        while (IsRunning)
        {
            bool hasNext = TryAdvance();
            if (!IsRunning) CleanUpAfterOwnStop(hasNext);
            else if (!hasNext) End(State.Done);
            else if (TrySuspend()) return;
        }
    }

    // Runs the iterator up to its next wait. Returns false if it has ended or thrown an exception.
    bool TryAdvance()
    {
        isAdvancing = true;
        try { return steps.MoveNext(); }
        catch (Exception error)
        {
            Log.Exception(error, owner);
            return false;
        }
        finally { isAdvancing = false; }
    }

    // Suspends the coroutine for the wait that the iterator has returned. Returns false if the coroutine can continue immediately, because
    // it would only wait for another one that is already done.
    bool TrySuspend()
    {
        currentWait = new(steps.Current);
        if (currentWait.Wait.Type == Wait.Kind.Steps) StartChild(currentWait.Wait.Steps);
        bool waitsForCoroutine = currentWait.Wait.Type is Wait.Kind.Coroutine or Wait.Kind.ChildCoroutine;
        return !waitsForCoroutine || TryWaitFor(currentWait.Wait.WaitedCoroutine);
    }

    // Waits for other steps, which may already stop this coroutine while they start.
    void StartChild(IEnumerator<Wait> childSteps)
    {
        currentWait = new(Coroutines.Start(owner, childSteps));
        if (!IsRunning) currentWait.Wait.CancelOperation();
    }

    // Returns false if the other coroutine is done. If it was stopped, this one stops too.
    bool TryWaitFor(Coroutine other)
    {
        if (other.IsDone) return false;
        if (other.IsRunning) (other.waiters ??= []).Add(this);
        else Stop();
        return true;
    }

    // Ends the iterator of a coroutine that has stopped itself. An operation that it has yielded after that is cancelled too.
    void CleanUpAfterOwnStop(bool hasYielded)
    {
        if (hasYielded) currentWait = new(steps.Current);
        DisposeSteps();
    }

    void DisposeSteps()
    {
        currentWait.Wait.CancelOperation();
        steps.Dispose();
    }

    // Coroutines that wait for this one continue if it is done, and stop if it was stopped.
    void End(State finalState)
    {
        state = finalState;
        owner.OwnCoroutines?.Remove(this);
        if (waiters is null) return;
        foreach (var waiter in waiters)
        {
            if (IsDone) waiter.Resume();
            else waiter.Stop();
        }
        waiters = null;
    }
}
