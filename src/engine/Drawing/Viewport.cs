namespace Toybox;

/// <summary>Rectangular area of an image, in pixels or as fractions of the image size.</summary>
/// <param name="X">Position of the left edge.</param>
/// <param name="Y">Position of the lower edge, from the bottom of the image.</param>
public readonly record struct Viewport(float X, float Y, float Width, float Height)
{
    /// <summary>Aspect ratio (width / height) of a viewport in pixels.</summary>
    public float Aspect => Width / MathF.Max(Height, 1);

    /// <summary>Whether a point is inside the viewport or on its edge.</summary>
    public bool Contains(Vector2 point) => point.X >= X && point.Y >= Y && point.X <= X + Width && point.Y <= Y + Height;
}
