namespace Mobbi.PlayHouse;

/// <summary>Left and right limits for dragging objects in a room, as world-space x coordinates.</summary>
readonly record struct RoomBounds(float Left, float Right)
{
    /// <summary>Clamps a position to the bounds, and to the floor or above.</summary>
    public Vector3 ClampPosition(Vector3 position, float floor = 0) =>
        new(Math.Clamp(position.X, Left, Right), MathF.Max(position.Y, floor), position.Z);
}
