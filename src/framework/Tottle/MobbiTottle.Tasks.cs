using Mobbi.Tottle.States;

namespace Mobbi.Tottle;

// Tasks of the figure, and queued actions that are called as soon as it is idle.
public partial class MobbiTottle
{
    readonly IdleActions whenIdleActions;
    FigureTask? task;

    public MobbiTottle() => whenIdleActions = new(this);

    /// <summary>Whether the figure has a <see cref="FigureTask"/>, even if it stands idle between two steps.</summary>
    public bool IsBusy => task is { IsRunning: true };

    /// <inheritdoc cref="IdleActions.Add"/>
    public void WhenIdle(Action action) => whenIdleActions.Add(action);

    public void ClearWhenIdleActions() => whenIdleActions.Clear();

    /// <summary>
    /// Cancels the current task of the figure and starts a new one. The first step begins as soon as the figure is idle.
    /// </summary>
    public FigureTask StartTask(Func<FigureTask, IEnumerator<Wait>> job)
    {
        StopAllTasks();
        var newTask = new FigureTask(this);
        task = newTask;
        newTask.Start(job);
        return newTask;
    }

    /// <summary>Stops the current task of the figure. Its clean-up may start another one.</summary>
    public void StopTask() => task?.Stop();

    /// <summary>Stops the current task of the figure, and all tasks that its clean-up starts.</summary>
    public void StopAllTasks()
    {
        while (IsBusy) StopTask();
    }

    /// <summary>
    /// Resets the figure to idle: cancels its drag, tasks and waiting actions, detaches it from its seat, and moves it to the ground if it
    /// is in the air.
    /// </summary>
    public void ResetToIdle()
    {
        CancelDrag();
        StopAllTasks();
        ClearWhenIdleActions();
        Detach();
        if (ActiveState is not { } current) return;
        if (current.IsAirborne)
        {
            Transform.Position = Transform.Position with { Y = groundLevel };
            animator.IsInAir = false;
        }
        ForceIdle(current);
    }

    // Makes the figure idle immediately. In mid-air, only a state that the current one has chosen can replace it.
    void ForceIdle(AbstractTottleState current)
    {
        IdleState idle = new();
        current.ExitWith(idle);
        TrySetState(idle);
    }
}
