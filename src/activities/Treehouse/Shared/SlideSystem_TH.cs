using Mobbi.Interactions;

namespace Mobbi.Treehouse;

/// <summary>Slide with an attach point at the top.</summary>
public sealed class SlideSystem_TH : SlidePath
{
    public Transform startSlidePoint = null!;
}
