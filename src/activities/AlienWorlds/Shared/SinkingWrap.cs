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

    protected override Vector2? Opposite(Vector2 spot)
    {
        if (!sinks || spot.Y <= 1 && !staysBelow) return base.Opposite(spot);
        float across = Across(spot.X);
        return across == spot.X ? null : spot with { X = across };
    }
}
