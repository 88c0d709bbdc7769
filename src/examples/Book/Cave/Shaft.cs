namespace Toybox.Examples;

/// <summary>The winding way from the mouth of the cave down to its floor.</summary>
public static class Shaft
{
    public const float Top = 5, Floor = -64, HalfWidth = 4;

    /// <summary>The middle of the way at a height.</summary>
    public static Vector3 At(float y) => new(13 * MathF.Sin((Top - y) / (Top - Floor) * MathF.Tau), y, 0);

    /// <summary>The nearest place at which a submarine has room.</summary>
    public static Vector3 Within(Vector3 place)
    {
        var middle = At(Math.Clamp(place.Y, Floor + 3, Top));
        return middle with { X = Math.Clamp(place.X, middle.X - HalfWidth, middle.X + HalfWidth) };
    }
}
