using Mobbi.Paths;

namespace Mobbi.SummerAdventure;

/// <summary>Attach point at the top of a slide. A dancer here slides down when tapped.</summary>
sealed class SlideAttachPoint : AttachPoint
{
    /// <summary>Path of the slide, from top to bottom.</summary>
    public WayPath path = null!;

    /// <summary>Landing spot after the bounce off the end of the slide.</summary>
    public Transform startSeekPoint = null!;

    /// <summary>Height of a dancer that bounces off the end of the slide, over normalised time (0 to 1).</summary>
    public KeyframeCurve jumpCurve = BounceOnButtState.BounceCurve;
}
