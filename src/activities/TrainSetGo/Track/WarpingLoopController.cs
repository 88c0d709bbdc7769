namespace Mobbi.TrainSetGo;

/// <summary>
/// Lets the world come round: what leaves it on one side goes on at the other, where the land looks the same, and takes along all that
/// follow it. So nobody sees it jump.
/// </summary>
public class WarpingLoopController : SceneSingleton<WarpingLoopController>
{
    /// <summary>Whose place is watched.</summary>
    public Transform? triggerTransform;

    /// <summary>Lower left corner and size, in x and y of the world.</summary>
    public Vector4 boundingRect;

    readonly List<ICanWarp> warpables = [];

    // Before those who want to take part.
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
        float beyond = watched.Position.X - boundingRect.X;
        if (beyond < 0) WarpAll(new(width, 0, 0));
        else if (beyond > width) WarpAll(new(-width, 0, 0));
    }
}
