namespace Mobbi;

/// <summary>Runs the play of a sub-scene, and hears when the child comes and goes.</summary>
public interface ISceneController
{
    TransitionData? transitionData { get; set; }

    void HandleTransitionIn();

    void HandleTransitionInComplete();

    void HandleTransitionAway();

    void HandleOutOfSight();
}
