namespace Mobbi;

/// <summary>Figure that can be placed on the bricks of a <see cref="BrickBuilding"/>. Dragged bricks pass in front of it.</summary>
public interface IHumanBrick : IOutlined
{
    Transform Transform { get; }

    /// <summary>
    /// Silhouette of the figure in the XY plane. The distance between seats is derived from the silhouette of the first figure.
    /// </summary>
    Silhouette? PolygonCollider2d { get; }

    /// <summary>Plane in which the figure is dragged.</summary>
    Plane DraggingPlane { get; }

    /// <summary>Seat or attach point of the building that the figure occupies, or null if it is not on the building.</summary>
    Component? Seat { get; }

    /// <summary>Makes the figure leave the building. Called when the brick below it is removed.</summary>
    void JumpOff();
}
