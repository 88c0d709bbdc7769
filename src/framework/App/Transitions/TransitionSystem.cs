namespace Mobbi;

/// <summary>Moves an activity from one sub-scene to the next.</summary>
public class TransitionSystem : Component
{
    /// <summary>Raised when a move begins: whoever holds something lets go.</summary>
    public Action? OnTransitionStart;

    public static TransitionSystem? Instance { get; private set; }

    protected override void OnCreated() => Instance = this;

    protected override void OnDestroyed()
    {
        if (Instance == this) Instance = null;
    }
}
