namespace Mobbi.FamilyCamping;

/// <summary>The base of the controllers of all places. The place that the set opens with is prepared like any other.</summary>
public abstract class CampingController<T> : AbstractSceneController<T> where T : CampingController<T>
{
    bool isIn;

    /// <summary>From the arrival of the view until it leaves.</summary>
    public bool IsTransitionCompelte { get; private set; }

    protected Camera Eye => Camera.Of(this);

    public override void HandleTransitionIn()
    {
        isIn = true;
        base.HandleTransitionIn();
    }

    public override void HandleTransitionInComplete()
    {
        if (!isIn) HandleTransitionIn();
        IsTransitionCompelte = true;
        base.HandleTransitionInComplete();
    }

    public override void HandleTransitionAway()
    {
        isIn = IsTransitionCompelte = false;
        base.HandleTransitionAway();
    }
}
