namespace Mobbi.PlayHouse;

/// <summary>The world x between which a finger can carry things.</summary>
readonly record struct RoomBounds(float Left, float Right)
{
    /// <summary>The nearest place inside the room.</summary>
    public Vector3 Hold(Vector3 place, float floor = 0) => new(Math.Clamp(place.X, Left, Right), MathF.Max(place.Y, floor), place.Z);
}
