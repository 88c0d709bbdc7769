namespace Mobbi.Tottle;

/// <summary>Actions that wait until a figure is idle. They are called together, even if the first one makes the figure busy.</summary>
sealed class IdleActions(MobbiTottle figure)
{
    readonly Queue<Action> actions = [];
    Coroutine? waiting;

    /// <summary>
    /// Calls an action as soon as the figure is idle, or immediately if it already is. An action that is already waiting is not added
    /// again.
    /// </summary>
    public void Add(Action action)
    {
        if (!actions.Contains(action)) actions.Enqueue(action);
        figure.Restart(ref waiting, CallWhenIdle());
    }

    public void Clear() => actions.Clear();

    IEnumerator<Wait> CallWhenIdle()
    {
        while (!figure.IsIdle) yield return Wait.NextFrame;
        while (actions.TryDequeue(out var action)) action();
    }
}
