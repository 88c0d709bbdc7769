namespace Mobbi.WorldAnimals;

/// <summary>
/// Owl that watches the matching game. It can be dragged only in front of the pagoda, because it would disappear behind the doors.
/// </summary>
public sealed class Owl : Animal
{
    /// <summary>Z coordinate of the owl while dragged.</summary>
    public float dragDepth;

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(new(0, 0, dragDepth));
}
