namespace Mobbi;

/// <summary>Action that is called when a transition to another sub-scene starts, for example to end a drag.</summary>
sealed class TransitionStartAction
{
    Action? action;

    /// <summary>
    /// Sets the action for the next transition, which replaces the previous action. Has no effect in a scene without transitions.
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
