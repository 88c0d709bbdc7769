namespace Mobbi.FamilyCamping;

/// <summary>The base of the controllers of all places.</summary>
public abstract class CampingController<T> : AbstractSceneController<T> where T : CampingController<T>
{
    /// <summary>From the arrival of the view until it leaves.</summary>
    public bool IsTransitionCompelte { get; private set; }

    protected Camera MainCamera => Camera.For(this);

    public override void HandleTransitionInComplete()
    {
        IsTransitionCompelte = true;
        base.HandleTransitionInComplete();
    }

    public override void HandleTransitionAway()
    {
        IsTransitionCompelte = false;
        base.HandleTransitionAway();
    }
}
