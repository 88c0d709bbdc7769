namespace Mobbi.RacingCars;

/// <summary>The base of who runs a place of this play set. Arriving and leaving are told by three plain words.</summary>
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

    /// <summary>The view sets out for the place.</summary>
    protected abstract void EnterBegin();

    /// <summary>The view has arrived.</summary>
    protected abstract void EnterComplete();

    /// <summary>The view leaves.</summary>
    protected abstract void Leave();
}
