namespace Mobbi;

/// <summary>Raises an event when the renderer on its object leaves the view of all cameras.</summary>
public class OffCameraHandler : Component
{
    Renderer? watched;

    /// <summary>Raised when the renderer is no longer visible to any camera. The argument is its root object.</summary>
    public event Action<SceneObject>? OnOffCamera;

    protected override void OnEnabled()
    {
        watched = this.Get<Renderer>();
        if (watched is not null) watched.BecameInvisible += RaiseOffCamera;
    }

    protected override void OnDisabled()
    {
        if (watched is not null) watched.BecameInvisible -= RaiseOffCamera;
    }

    void RaiseOffCamera() => OnOffCamera?.Invoke(Transform.Root.Object);
}
