namespace Mobbi.FamilyCamping;

/// <summary>Base class for the controllers of all sub-scenes in the camping activity.</summary>
public abstract class CampingController<T> : AbstractSceneController<T> where T : CampingController<T>
{
    /// <summary>Whether the camera has arrived at the sub-scene and not left it yet.</summary>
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
