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

    public void WarpAll(Vector3 vector)
    {
        foreach (var warpable in Object.Scene.FindAll<ICanWarp>()) warpable.Warp(vector);
    }

    protected override void OnLateUpdate()
    {
        if (triggerTransform.OrNone() is not { } watched) return;
        float width = boundingRect.Z, rounds = MathF.Floor((watched.Position.X - boundingRect.X) / width);
        if (rounds != 0) WarpAll(new(-rounds * width, 0, 0));
    }
}
