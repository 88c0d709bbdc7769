namespace Mobbi.Tottle;

/// <summary>
/// Queue of actions to call when a figure becomes idle. All of them are called, even if the first one makes the figure busy.
/// </summary>
sealed class IdleActions(MobbiTottle figure)
{
    readonly Queue<Action> actions = [];
    Coroutine? waiting;

    /// <summary>
    /// Calls an action as soon as the figure is idle, which may be immediately. An action that is already queued is not added again.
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
