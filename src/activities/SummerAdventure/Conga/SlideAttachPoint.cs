using Mobbi.Paths;

namespace Mobbi.SummerAdventure;

/// <summary>The top of a slide.</summary>
sealed class SlideAttachPoint : AttachPoint
{
    public WayPath path = null!;

    /// <summary>Where whoever comes down bounces to.</summary>
    public Transform startSeekPoint = null!;

    public KeyCurve jumpCurve = BounceOnButtState.BounceCurve;
}
