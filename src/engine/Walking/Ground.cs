namespace Toybox;

/// <summary>Between the world and the flat ground, whose directions are x and z.</summary>
static class Ground
{
    public static Vector2 Flat(this Vector3 place) => new(place.X, place.Z);

    public static Vector3 Raise(this Vector2 place, float height = 0) => new(place.X, height, place.Y);
}
