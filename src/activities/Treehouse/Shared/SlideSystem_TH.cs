using Mobbi.Interactions;

namespace Mobbi.Treehouse;

/// <summary>Slide with a start point at its top.</summary>
public sealed class SlideSystem_TH : SlidePath
{
    public Transform startSlidePoint = null!;
}
