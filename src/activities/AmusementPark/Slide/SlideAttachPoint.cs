namespace Mobbi.AmusementPark;

/// <summary>Attach point for a kid on the seat at the top of a slide.</summary>
sealed class SlideAttachPoint : AttachPoint
{
    public BYOSlideBrick slide = null!;
}
