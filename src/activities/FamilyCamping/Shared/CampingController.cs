namespace Mobbi.FamilyCamping;

/// <summary>Base class for the controllers of all camping sub-scenes.</summary>
public abstract class CampingController<T> : AbstractSceneController<T> where T : CampingController<T>
{
    /// <summary>Whether the camera transition to this sub-scene is complete. False again once the camera leaves.</summary>
    public bool IsTransitionCompelte { get; private set; }

    protected Camera MainCamera => Camera.GetCameraOf(this);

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
