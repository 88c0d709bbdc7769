namespace Mobbi;

/// <summary>
/// Base class for the tasks of figures. A task is a coroutine of steps, each of which waits until the figure is free. Its clean-up always
/// runs at the end.
/// </summary>
public abstract class AbstractTask
{
    Coroutine? routine;

    public bool IsRunning { get; private set; } = true;

    /// <summary>Whether the figure is free for the next step.</summary>
    protected abstract bool IsReadyForNextStep { get; }

    /// <summary>Stops the task. A figure that is walking stops where it is; a jump is completed.</summary>
    public void Stop()
    {
        IsRunning = false;
        routine?.Stop();
    }

    /// <summary>Waits until the figure is free, without doing anything.</summary>
    public Wait Idle() => Wait.Until(() => IsReadyForNextStep);

    /// <summary>Waits until the task has ended, successfully or not. Intended for the coroutine that started the task.</summary>
    public Wait End() => Wait.Until(() => !IsRunning);

    /// <summary>
    /// Runs a step that the rest of the task depends on, and waits until the figure is free again. If the step fails, the task ends.
    /// </summary>
    /// <param name="begin">Starts the step and returns whether the figure accepted it. Receives a callback to call when the step has
    /// succeeded.</param>
    public Wait Step(Func<Action, bool> begin)
    {
        bool hasBegun = false;
        bool hasSucceeded = false;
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
        routine = figure.RunCoroutine(Follow(steps));
        // Coroutines of inactive figures do not run.
        if (!routine.IsRunning) IsRunning = false;
    }

    /// <summary>Called when the task has ended, for any reason.</summary>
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
