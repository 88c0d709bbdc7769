namespace Mobbi.HomeSweetHome;

/// <summary>Positions in the nursery and the living room.</summary>
static class BedtimeLayout
{
    /// <summary>Z coordinate of the plane in which the player drags the children and the toys.</summary>
    public const float DragZ = -1.3f;

    /// <summary>Z coordinate of the back wall of both rooms.</summary>
    public const float BackZ = 3;

    /// <summary>X coordinate of the wall between the nursery and the living room.</summary>
    public const float DividingWallX = 1.85f;

    /// <summary>Minimum and maximum X coordinate to which the player can drag children and toys.</summary>
    public static readonly Vector2 DragRangeX = new(-3.9f, 3.7f);
}
