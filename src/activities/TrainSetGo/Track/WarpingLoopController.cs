namespace Mobbi.TrainSetGo;

/// <summary>
/// Makes the world endless. An object that leaves it on one side continues on the other, where the land looks the same. All registered
/// objects jump with it, so that the jump is invisible.
/// </summary>
public class WarpingLoopController : SceneSingleton<WarpingLoopController>
{
    /// <summary>Object whose position is checked, or null.</summary>
    public Transform? triggerTransform;

    /// <summary>Area of the world: x and y of the lower left corner, then width and height.</summary>
    public Vector4 boundingRect;

    readonly List<ICanWarp> warpables = [];

    // Before the components that register here.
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
        if (triggerTransform.OrNull() is not { } watched) return;
        float width = boundingRect.Z;
        float distanceFromLeft = watched.Position.X - boundingRect.X;
        if (distanceFromLeft < 0) WarpAll(new(width, 0, 0));
        else if (distanceFromLeft > width) WarpAll(new(-width, 0, 0));
    }
}
