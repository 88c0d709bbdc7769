namespace Mobbi;

/// <summary>Controller of a sub-scene, which is notified when the view moves to the sub-scene or leaves it.</summary>
public interface ISceneController
{
    TransitionData? transitionData { get; set; }

    /// <summary>Called when the view begins to move to the sub-scene.</summary>
    void HandleTransitionIn();

    /// <summary>Called when the view has arrived at the sub-scene.</summary>
    void HandleTransitionInComplete();

    /// <summary>Called when the view begins to leave the sub-scene.</summary>
    void HandleTransitionAway();

    /// <summary>Called when the transition to another sub-scene is complete, so that this one is no longer visible.</summary>
    void HandleOutOfSight();
}
