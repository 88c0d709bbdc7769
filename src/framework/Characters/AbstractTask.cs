namespace Mobbi;

/// <summary>
/// Base class for the tasks of figures. A task is a coroutine of steps, each of which waits until the figure is ready. The coroutine's
/// finally blocks always run at the end.
/// </summary>
public abstract class AbstractTask
{
    Coroutine? routine;

    enum StepState
    {
        Waiting,
        Begun,
        Succeeded,
    }

    /// <summary>Starts a step of a task, and returns whether the figure has accepted it.</summary>
    /// <param name="onSucceeded">Must be called when the step has succeeded.</param>
    public delegate bool StepStarter(Action onSucceeded);

    public bool IsRunning { get; private set; } = true;

    /// <summary>Whether the figure is ready for the next step of its task.</summary>
    protected abstract bool IsReadyForNextStep { get; }

    /// <summary>Stops the task of the figure. A walking figure stops where it is, and a jumping figure completes its jump.</summary>
    public void Stop()
    {
        IsRunning = false;
        routine?.Stop();
    }

    /// <summary>Waits until the figure is ready for the next step of its task.</summary>
    public Wait WaitUntilReady() => Wait.Until(() => IsReadyForNextStep);

    /// <summary>Waits until the task has ended, successfully or not. Intended for the coroutine that has started the task.</summary>
    public Wait WaitForEnd() => Wait.Until(() => !IsRunning);

    /// <summary>Runs a nested coroutine of steps, and waits for its end. If one of the steps fails, the whole task ends.</summary>
    public Wait Run(IEnumerator<Wait> steps) => Wait.For(RunPart(steps));

    /// <summary>Runs a required step, and waits until the figure is ready again. If the step fails, the task ends.</summary>
    public Wait Step(StepStarter begin)
    {
        var state = StepState.Waiting;
        BeginIfReady();
        return Wait.Until(TryEndStep);

        // Begins the step as soon as the figure is ready, and returns whether the step has ended.
        bool TryEndStep()
        {
            if (state == StepState.Waiting) BeginIfReady();
            if (!IsRunning) return true;
            if (state == StepState.Waiting || !IsReadyForNextStep) return false;
            bool hasFailed = state != StepState.Succeeded;
            if (hasFailed) IsRunning = false;
            return true;
        }

        void BeginIfReady()
        {
            if (!IsRunning || !IsReadyForNextStep) return;
            state = StepState.Begun;
            if (!begin(() => state = StepState.Succeeded)) IsRunning = false;
        }
    }

    private protected void Start(Component figure, IEnumerator<Wait> steps)
    {
        routine = figure.RunCoroutine(RunToEnd(steps));
        // An inactive figure cannot run coroutines, so the task has already ended.
        if (!routine.IsRunning) IsRunning = false;
    }

    /// <summary>Called when the task has ended, for any reason. Has no effect by default.</summary>
    private protected virtual void HandleEnd() { }

    IEnumerator<Wait> RunToEnd(IEnumerator<Wait> steps)
    {
        try
        {
            while (TryAdvance(steps)) yield return steps.Current;
        }
        finally
        {
            IsRunning = false;
            HandleEnd();
            steps.Dispose();
        }
    }

    IEnumerator<Wait> RunPart(IEnumerator<Wait> steps)
    {
        using (steps)
            while (TryAdvance(steps)) yield return steps.Current;
    }

    // Runs a coroutine of steps until its next wait. Returns false if the coroutine or the task has ended.
    bool TryAdvance(IEnumerator<Wait> steps) => IsRunning && steps.MoveNext() && IsRunning;
}
