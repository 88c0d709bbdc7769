namespace Mobbi;

/// <summary>Somebody who can be put on the bricks of a building. What a finger carries about passes before them.</summary>
public interface IBrickGuest
{
    Transform Transform { get; }

    /// <summary>Their side. That of the first guest says how much room there must be above a seat.</summary>
    Silhouette? PolygonCollider2d { get; }

    /// <summary>Their side where they stand, or where it has been tried last.</summary>
    Vector2[] OutlineWorld { get; }

    /// <summary>Where fingers carry them.</summary>
    Plane DraggingPlane { get; }

    /// <summary>Where they sit or stand; none on the ground.</summary>
    Component? Seat { get; }

    void UpdateWorldOutline();

    /// <summary>Leaves the building, of which this part goes.</summary>
    void JumpOff();
}
