using Mobbi.Paths;

namespace Mobbi.SummerAdventure;

/// <summary>Attach point at the top of a slide. A tap makes the figure there slide down.</summary>
sealed class SlideAttachPoint : AttachPoint
{
    /// <summary>Path that the figure follows from the top to the end of the slide.</summary>
    public WayPath path = null!;

    /// <summary>Position at which a figure lands when it bounces off the end of the slide.</summary>
    public Transform startSeekPoint = null!;

    /// <summary>Curve of the figure's height during the bounce at the end of the slide, over normalised time.</summary>
    public KeyframeCurve jumpCurve = BounceOnButtState.BounceCurve;
}
