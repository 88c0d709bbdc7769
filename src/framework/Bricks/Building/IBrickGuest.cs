namespace Mobbi;

/// <summary>Figure that can be placed on the bricks of a <see cref="BrickBuilding"/>. Dragged bricks pass in front of it.</summary>
public interface IBrickGuest
{
    Transform Transform { get; }

    /// <summary>Outline of the figure in the XY plane. The outline of the first figure determines how much room a seat needs.</summary>
    Silhouette? PolygonCollider2d { get; }

    /// <summary>The outline at the latest position, in world space.</summary>
    Vector2[] OutlineWorld { get; }

    /// <summary>Plane on which the figure is dragged.</summary>
    Plane DraggingPlane { get; }

    /// <summary>The seat or attach point that the figure is on. Null if it stands on the ground.</summary>
    Component? Seat { get; }

    void UpdateWorldOutline();

    /// <summary>Leaves the building, because the brick below the figure is removed.</summary>
    void JumpOff();
}
