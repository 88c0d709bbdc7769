namespace Mobbi;

/// <summary>
/// Base class for character tasks: coroutines whose steps each wait until the character is ready. The coroutine's finally blocks always
/// run, even if the task is stopped.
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

    /// <summary>Starts a step of a task. Returns false if the character cannot perform it.</summary>
    /// <param name="onSucceeded">Callback that the step must invoke when it has succeeded.</param>
    public delegate bool StepStarter(Action onSucceeded);

    public bool IsRunning { get; private set; } = true;

    /// <summary>Whether the character is ready for the next step of its task.</summary>
    protected abstract bool IsReadyForNextStep { get; }

    /// <summary>Stops the character's task. A walking character stops at once, while a jumping one completes its jump.</summary>
    public void Stop()
    {
        IsRunning = false;
        routine?.Stop();
    }

    /// <summary>Waits until the character is ready for the next step of its task.</summary>
    public Wait WaitUntilReady() => Wait.Until(() => IsReadyForNextStep);

    /// <summary>Waits until the task has ended, successfully or not. For use in the coroutine that started the task.</summary>
    public Wait WaitForEnd() => Wait.Until(() => !IsRunning);

    /// <summary>Runs a nested coroutine of steps and waits until it has finished. If a step fails, the whole task ends.</summary>
    public Wait Run(IEnumerator<Wait> steps) => Wait.For(RunPart(steps));

    /// <summary>Runs a required step and waits until the character is ready again. If the step fails, the whole task ends.</summary>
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

    /// <summary>Called when the task has ended for any reason. Does nothing by default.</summary>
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
