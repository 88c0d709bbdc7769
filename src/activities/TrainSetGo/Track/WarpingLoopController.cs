namespace Mobbi.TrainSetGo;

/// <summary>
/// Component that wraps the world horizontally: when the watched object leaves the area on one side, all registered objects are moved to
/// the other side, where the land looks the same.
/// </summary>
public class WarpingLoopController : SceneSingleton<WarpingLoopController>
{
    /// <summary>Object whose position triggers the wrap, or null if the world does not wrap on its own.</summary>
    public Transform? triggerTransform;

    /// <summary>
    /// Bounding rectangle of the area after which the world repeats: x and y of the lower left corner, followed by width and height.
    /// </summary>
    public Vector4 boundingRect;

    readonly List<ICanWarp> warpables = [];

    // Runs before the components that register here.
    protected override int Order => -100;

    public void RegisterWarpable(ICanWarp warpable)
    {
        if (!warpables.Contains(warpable)) warpables.Add(warpable);
    }

    public void UnregisterWarpable(ICanWarp warpable) => warpables.Remove(warpable);

    public void WarpAll(Vector3 vector)
    {
        foreach (var warpable in warpables) warpable.Warp(vector);
    }

    protected override void OnLateUpdate()
    {
        if (triggerTransform.AliveOrNull() is not { } watched) return;
        float width = boundingRect.Z;
        float distanceFromLeft = watched.Position.X - boundingRect.X;
        if (distanceFromLeft < 0) WarpAll(new(width, 0, 0));
        else if (distanceFromLeft > width) WarpAll(new(-width, 0, 0));
    }
}
