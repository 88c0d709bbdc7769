namespace Mobbi.PlayHouse;

/// <summary>Horizontal limits for dragging objects in a room, as x coordinates in world space.</summary>
readonly record struct RoomBounds(float Left, float Right)
{
    /// <summary>Returns the nearest position that is within the bounds and not below the floor.</summary>
    public Vector3 ClampPosition(Vector3 position, float floor = 0) =>
        new(Math.Clamp(position.X, Left, Right), MathF.Max(position.Y, floor), position.Z);
}
