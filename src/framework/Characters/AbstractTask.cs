namespace Mobbi;

/// <summary>What the errands of all kinds of figures share: steps that wait their turn, and an end that always tidies up.</summary>
public abstract class AbstractTask
{
    Coroutine? routine;

    public bool IsRunning { get; private set; } = true;

    /// <summary>Whether the figure is free for the next step.</summary>
    protected abstract bool IsReadyForNextStep { get; }

    /// <summary>A walk ends where it is; a jump still lands.</summary>
    public void Stop()
    {
        IsRunning = false;
        routine?.Stop();
    }

    /// <summary>Only waits until the figure has time.</summary>
    public Wait Idle() => Wait.Until(() => IsReadyForNextStep);

    /// <summary>For the routine that has sent the figure off: waits until it is through, or has given up.</summary>
    public Wait End() => Wait.Until(() => !IsRunning);

    /// <summary>Any other step that the rest depends on. It is over when the figure is idle again.</summary>
    /// <param name="begin">Gets what to call when the step has succeeded, and says whether the figure does it.</param>
    public Wait Step(Func<Action, bool> begin)
    {
        bool hasBegun = false, hasSucceeded = false;
        TryToBegin();
        return Wait.Until(() =>
        {
            if (!hasBegun) TryToBegin();
            if (!IsRunning) return true;
            if (!hasBegun || !IsReadyForNextStep) return false;
            IsRunning = hasSucceeded;
            return true;
        });

        void TryToBegin()
        {
            if (!IsRunning || !IsReadyForNextStep) return;
            hasBegun = true;
            if (!begin(() => hasSucceeded = true)) IsRunning = false;
        }
    }

    private protected void Start(Component figure, IEnumerator<Wait> steps)
    {
        routine = figure.Run(Follow(steps));
        // Whoever sleeps runs no errands.
        if (!routine.IsRunning) IsRunning = false;
    }

    /// <summary>It is over, however that came about.</summary>
    private protected virtual void HandleEnd() { }

    IEnumerator<Wait> Follow(IEnumerator<Wait> steps)
    {
        try
        {
            while (IsRunning && steps.MoveNext() && IsRunning) yield return steps.Current;
        }
        finally
        {
            IsRunning = false;
            HandleEnd();
            steps.Dispose();
        }
    }
}
