namespace Mobbi.WorldAnimals;

/// <summary>
/// Owl that watches the game. The player can only drag it in front of the pagoda, because it would disappear behind the doors.
/// </summary>
public sealed class Owl : Animal
{
    /// <summary>Z coordinate at which the owl is dragged.</summary>
    public float dragDepth;

    public override Plane GetDraggingPlane() => DragPlane.Through(new(0, 0, dragDepth));
}
