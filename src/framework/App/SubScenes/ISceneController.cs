namespace Mobbi;

/// <summary>Controller of a sub-scene, with callbacks for transitions to and from the sub-scene.</summary>
public interface ISceneController
{
    TransitionData? transitionData { get; set; }

    /// <summary>Called when the view begins to move to the sub-scene.</summary>
    void HandleTransitionIn();

    /// <summary>Called when the view has arrived at the sub-scene.</summary>
    void HandleTransitionInComplete();

    /// <summary>Called when the view begins to leave the sub-scene.</summary>
    void HandleTransitionAway();

    /// <summary>Called when the view has arrived at another sub-scene, so that this one is off-screen.</summary>
    void HandleOutOfSight();
}
