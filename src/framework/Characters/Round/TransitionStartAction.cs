namespace Mobbi;

/// <summary>Callback for the start of a transition to another sub-scene, for example to end a drag.</summary>
sealed class TransitionStartAction
{
    Action? action;

    /// <summary>
    /// Sets the callback for the next transition. Replaces the previous one. Does nothing in a scene without transitions.
    /// </summary>
    public void Set(Action newAction)
    {
        if (TransitionSystem.Instance.AliveOrNull() is not { } transitions) return;
        Clear();
        action = newAction;
        transitions.OnTransitionStart += newAction;
    }

    public void Clear()
    {
        if (action is not null && TransitionSystem.Instance.AliveOrNull() is { } transitions) transitions.OnTransitionStart -= action;
        action = null;
    }
}
