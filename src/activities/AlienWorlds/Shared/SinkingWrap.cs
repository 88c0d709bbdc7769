namespace Mobbi.SpaceShuttle;

/// <summary>
/// Moves an object that leaves the screen to the opposite edge. Above the screen, the object stays where it is, because it sinks back by
/// itself.
/// </summary>
public sealed class SinkingWrap : ScreenWrap
{
    /// <summary>Whether the object sinks. If not, it also changes sides at the upper edge.</summary>
    public bool sinks = true;

    /// <summary>
    /// Whether the object stays below the screen, and only changes sides horizontally. Used while the camera moves up without the object.
    /// </summary>
    public bool staysBelow;

    protected override Vector2? OppositePosition(Vector2 position)
    {
        bool isBelowTop = position.Y <= 1;
        bool canWrapVertically = !sinks || isBelowTop && !staysBelow;
        if (canWrapVertically) return base.OppositePosition(position);
        float x = WrapAxis(position.X);
        return x == position.X ? null : position with { X = x };
    }
}
