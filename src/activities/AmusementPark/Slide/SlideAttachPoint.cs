namespace Mobbi.AmusementPark;

/// <summary>The seat at the top of a slide.</summary>
sealed class SlideAttachPoint : AttachPoint
{
    public BYOSlideBrick slide = null!;
}
