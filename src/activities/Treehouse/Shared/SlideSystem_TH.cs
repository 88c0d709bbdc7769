using Mobbi.Interactions;

namespace Mobbi.Treehouse;

/// <summary>A slide with a seat at its top.</summary>
public sealed class SlideSystem_TH : SlidePath
{
    public Transform startSlidePoint = null!;
}
