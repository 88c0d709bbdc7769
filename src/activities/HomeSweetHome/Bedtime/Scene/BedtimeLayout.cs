namespace Mobbi.HomeSweetHome;

/// <summary>Layout of the nursery and the living room.</summary>
static class BedtimeLayout
{
    /// <summary>Z coordinate of the drag plane of the kids and toys.</summary>
    public const float DragZ = -1.3f;

    /// <summary>Z coordinate of the back wall in both rooms.</summary>
    public const float BackZ = 3;

    /// <summary>X coordinate of the partition wall between the nursery and the living room.</summary>
    public const float DividingWallX = 1.85f;

    /// <summary>Drag limits of the kids and toys: their minimum and maximum X coordinates.</summary>
    public static readonly Vector2 DragRangeX = new(-3.9f, 3.7f);
}
