namespace Mobbi.RacingCars;

/// <summary>
/// Base class for the scene controllers of the RaceOn play set. Reduces the callbacks for transitions between sub-scenes to three simple
/// methods.
/// </summary>
public abstract class AbstractSceneController<T> : Mobbi.AbstractSceneController<T> where T : AbstractSceneController<T>
{
    public sealed override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        EnterBegin();
    }

    public sealed override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        EnterComplete();
    }

    public sealed override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        Leave();
    }

    public override void HandleTimeOut() { }

    /// <summary>Called when the camera starts moving to the sub-scene.</summary>
    protected abstract void EnterBegin();

    /// <summary>Called when the camera has arrived at the sub-scene.</summary>
    protected abstract void EnterComplete();

    /// <summary>Called when the camera leaves the sub-scene.</summary>
    protected abstract void Leave();
}
