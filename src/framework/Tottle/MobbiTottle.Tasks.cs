using Mobbi.Tottle.States;

namespace Mobbi.Tottle;

// Tasks of the figure, and queued actions that are called as soon as it is idle.
public partial class MobbiTottle
{
    readonly IdleActions whenIdleActions;
    FigureTask? task;

    // Latest task that was started with StartTaskOnTap, or null.
    FigureTask? tapTask;

    public MobbiTottle() => whenIdleActions = new(this);

    /// <summary>Whether the figure is busy with a <see cref="FigureTask"/>. Also true while it is idle between two steps.</summary>
    public bool IsBusy => task is { IsRunning: true };

    /// <inheritdoc cref="IdleActions.Add"/>
    public void WhenIdle(Action action) => whenIdleActions.Add(action);

    public void ClearWhenIdleActions() => whenIdleActions.Clear();

    /// <summary>Gives the figure a new task, and cancels its current one. The first step starts as soon as the figure is idle.</summary>
    public FigureTask StartTask(Func<FigureTask, IEnumerator<Wait>> job)
    {
        StopAllTasks();
        var newTask = new FigureTask(this);
        task = newTask;
        newTask.Start(job);
        return newTask;
    }

    /// <summary>
    /// Gives the figure a new task in response to a tap, and cancels its current one. Has no effect while the previous task of this kind is
    /// running, so that further taps do not delay the figure.
    /// </summary>
    public void StartTaskOnTap(Func<FigureTask, IEnumerator<Wait>> job)
    {
        if (tapTask is not { IsRunning: true }) tapTask = StartTask(job);
    }

    /// <summary>Stops the figure's current task. Its clean-up code may start another one.</summary>
    public void StopTask() => task?.Stop();

    /// <summary>Stops the figure's current task, and any others that its clean-up code starts.</summary>
    public void StopAllTasks()
    {
        while (IsBusy) StopTask();
    }

    /// <summary>
    /// Makes the figure idle immediately. Cancels its drag, tasks and queued actions, detaches it from its seat, and puts an airborne
    /// figure on the ground.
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
