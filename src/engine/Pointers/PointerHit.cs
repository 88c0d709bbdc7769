namespace Toybox;

/// <summary>Hit test result: an object at a screen position.</summary>
/// <param name="Shape">Collider or UI graphic that was hit.</param>
/// <param name="Layer">Sorting layer. Higher layers are on top. For world objects, this is the depth of the camera; for the UI, it is at
/// least <see cref="Pointers.TopLayer"/>.</param>
/// <param name="Distance">Distance from the camera. Within a layer, the nearest hit is on top.</param>
/// <param name="IsSolid">Whether the object blocks touches even without a listener. True for UI graphics.</param>
public readonly record struct PointerHit(Component Shape, Vector3 Point, int Layer, float Distance, bool IsSolid = false)
{
    public SceneObject Object => Shape.Object;
}
