namespace Mobbi.WorldAnimals;

/// <summary>
/// Component for an owl that watches a matching game. The player can drag it only in front of the pagoda, because it would disappear behind
/// the doors.
/// </summary>
public sealed class Owl : Animal
{
    /// <summary>Z coordinate of the plane in which the player drags the owl.</summary>
    public float dragDepth;

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(new(0, 0, dragDepth));
}
