namespace Toybox;

/// <summary>Letterboxing of the rendered image: if the window is too tall, there are black bars above and below the image.</summary>
/// <param name="WindowHeight">Height of the whole window, in pixels.</param>
/// <param name="BarHeight">Height of each bar, in pixels.</param>
readonly record struct Letterbox(int WindowHeight, int BarHeight)
{
    /// <summary>
    /// Converts a window position to a screen position. Positions on the black bars are clamped to the edge of the image.
    /// </summary>
    public Vector2 ToScreen(float x, float y)
    {
        float height = WindowHeight - BarHeight - y;
        return new(x, BarHeight > 0 ? Math.Clamp(height, 0, Screen.Height - 1) : height);
    }

    /// <summary>Converts an area of the window to image coordinates, and clips it to the image.</summary>
    /// <param name="upperLeft">Upper left corner in pixels, from the upper left corner of the window.</param>
    /// <param name="lowerRight">Lower right corner in pixels, from the upper left corner of the window.</param>
    public UiArea ToImageArea(Vector2 upperLeft, Vector2 lowerRight, Vector2 imageSize)
    {
        float lowerEdge = WindowHeight - BarHeight;
        return new(Vector2.Clamp(new(upperLeft.X, lowerEdge - lowerRight.Y), Vector2.Zero, imageSize),
            Vector2.Clamp(new(lowerRight.X, lowerEdge - upperLeft.Y), Vector2.Zero, imageSize));
    }
}
