namespace Mobbi.SpaceShuttle;

/// <summary>
/// Component that makes an object that leaves the screen reappear at the opposite edge. A sinking object above the screen stays there,
/// because it comes back by itself.
/// </summary>
public sealed class SinkingWrap : ScreenWrap
{
    /// <summary>Whether the object sinks. If false, an object that leaves the screen at the top also reappears at the bottom.</summary>
    public bool canSink = true;

    /// <summary>
    /// Whether an object below the screen stays there, and only wraps around horizontally. Used while the camera moves up without the
    /// object.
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
