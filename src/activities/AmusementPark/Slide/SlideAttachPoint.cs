namespace Mobbi.AmusementPark;

/// <summary>Seat at the top of a slide.</summary>
sealed class SlideAttachPoint : AttachPoint
{
    public BYOSlideBrick slide = null!;
}
