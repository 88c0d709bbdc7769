namespace Mobbi.WinterHoliday;

/// <summary>Names of the animation events in the skaters' clips.</summary>
static class SkateEvents
{
    /// <summary>Raised when the skater pushes off the ice with a blade.</summary>
    public const string Push = "Push";

    /// <summary>Raised when the skater jumps.</summary>
    public const string Leap = "Leap";

    /// <summary>Raised when the skater lands after a jump.</summary>
    public const string Landed = "Landed";

    /// <summary>Raised when the skater cheers during a trick.</summary>
    public const string Wow = "Wow";

    /// <summary>Raised when the skater loses his balance.</summary>
    public const string Wobble = "Wobble";

    /// <summary>Raised at the end of a skater's trick.</summary>
    public const string Done = "Done";

    /// <summary>Raised when the skater changes direction on the way around the lake.</summary>
    public const string Turned = "Turned";
}
