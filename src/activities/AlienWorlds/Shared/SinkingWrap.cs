namespace Mobbi.SpaceShuttle;

/// <summary>
/// Screen wrapping for an object that can sink. Above the screen, a sinking object only wraps around horizontally, because it comes back
/// down by itself.
/// </summary>
public sealed class SinkingWrap : ScreenWrap
{
    /// <summary>Whether the object sinks. If false, it also wraps around from the top of the screen to the bottom.</summary>
    public bool canSink = true;

    /// <summary>
    /// Whether an object below the screen stays there, and only wraps around horizontally. Used while the camera moves up and leaves the
    /// object behind.
    /// </summary>
    public bool staysBelow;

    protected override Vector2? GetOppositePosition(Vector2 position)
    {
        bool isBelowTop = position.Y <= 1;
        bool canWrapVertically = !canSink || isBelowTop && !staysBelow;
        if (canWrapVertically) return base.GetOppositePosition(position);
        float x = WrapAxis(position.X);
        return x == position.X ? null : position with { X = x };
    }
}
