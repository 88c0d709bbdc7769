namespace Mobbi.DoctorDoctor;

/// <summary>The foot of the slide's steps.</summary>
sealed class WR_SlideBottomAttachPoint : AttachPoint;
