using Mobbi.Paths;

namespace Mobbi.SummerAdventure;

/// <summary>Attach point at the top of a slide. A tap makes the figure there slide down.</summary>
sealed class SlideAttachPoint : AttachPoint
{
    /// <summary>Path from the top to the end of the slide.</summary>
    public WayPath path = null!;

    /// <summary>Position to which figures bounce from the end of the slide.</summary>
    public Transform startSeekPoint = null!;

    /// <summary>Height of the bounce over its progress.</summary>
    public KeyCurve jumpCurve = BounceOnButtState.BounceCurve;
}
