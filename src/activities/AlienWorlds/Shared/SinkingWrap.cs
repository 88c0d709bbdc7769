namespace Mobbi.SpaceShuttle;

/// <summary>
/// What leaves at one side comes in at the other, and from below from above; but what flies out at the top sinks back by itself.
/// </summary>
public sealed class SinkingWrap : ScreenWrap
{
    /// <summary>Where nothing weighs anything, nothing sinks either.</summary>
    public bool sinks = true;

    /// <summary>The view may rise without it: below the picture it only changes sides.</summary>
    public bool staysBelow;

    protected override Vector2? OppositePosition(Vector2 position)
    {
        if (!sinks || position.Y <= 1 && !staysBelow) return base.OppositePosition(position);
        float across = WrapAxis(position.X);
        return across == position.X ? null : position with { X = across };
    }
}
