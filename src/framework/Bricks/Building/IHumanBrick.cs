namespace Mobbi;

/// <summary>
/// Person or figure that can be placed on the bricks of a <see cref="BrickBuilding"/>. Dragged bricks pass in front of it.
/// </summary>
public interface IHumanBrick : IOutlined
{
    Transform Transform { get; }

    /// <summary>
    /// Silhouette of the character in the XY plane. That of the first character determines how much room each seat on the building needs.
    /// </summary>
    Silhouette? PolygonCollider2d { get; }

    /// <summary>Plane in which the character is dragged.</summary>
    Plane DraggingPlane { get; }

    /// <summary>The seat or attach point that the character occupies on the building, or null.</summary>
    Component? Seat { get; }

    /// <summary>Makes the character jump off the building. Called when the brick below it is removed.</summary>
    void JumpOff();
}
