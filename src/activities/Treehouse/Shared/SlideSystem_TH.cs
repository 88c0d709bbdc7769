using Mobbi.Interactions;

namespace Mobbi.Treehouse;

/// <summary>Component for a slide with an attach point at its top.</summary>
public sealed class SlideSystem_TH : SlidePath
{
    public Transform startSlidePoint = null!;
}
