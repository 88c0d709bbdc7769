namespace Mobbi.FamilyCamping;

/// <summary>Base class for the controllers of all places in the play set.</summary>
public abstract class CampingController<T> : AbstractSceneController<T> where T : CampingController<T>
{
    /// <summary>Whether the view has arrived at the place and not left it yet.</summary>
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
