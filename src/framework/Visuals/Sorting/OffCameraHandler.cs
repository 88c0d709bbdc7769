namespace Mobbi;

/// <summary>Tells when no camera sees its renderer any longer.</summary>
public class OffCameraHandler : Component
{
    Renderer? watched;

    /// <summary>Gets the outermost object that it belongs to.</summary>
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
