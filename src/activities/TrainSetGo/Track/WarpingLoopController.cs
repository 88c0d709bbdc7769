namespace Mobbi.TrainSetGo;

/// <summary>
/// Makes the world loop horizontally. When the watched object leaves the area on one side, all registered objects are teleported to the
/// other side, where the land looks the same.
/// </summary>
public class WarpingLoopController : SceneSingleton<WarpingLoopController>
{
    /// <summary>Object to watch, or null if the world does not loop on its own.</summary>
    public Transform? triggerTransform;

    /// <summary>Area that repeats, as a rectangle: x and y of the lower left corner, width and height.</summary>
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
