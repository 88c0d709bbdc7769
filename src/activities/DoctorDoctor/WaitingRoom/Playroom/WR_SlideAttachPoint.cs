namespace Mobbi.DoctorDoctor;

/// <summary>The top of the slide.</summary>
sealed class WR_SlideAttachPoint : AttachPoint;
