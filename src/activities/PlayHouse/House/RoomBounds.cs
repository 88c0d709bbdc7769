namespace Mobbi.PlayHouse;

/// <summary>The world x between which a finger can carry things.</summary>
readonly record struct RoomBounds(float Left, float Right)
{
    /// <summary>The nearest place inside the room.</summary>
    public Vector3 Hold(Vector3 position, float floor = 0) =>
        new(Math.Clamp(position.X, Left, Right), MathF.Max(position.Y, floor), position.Z);
}
