namespace Mobbi.DoctorDoctor;

/// <summary>A stool, where parents doze off.</summary>
sealed class WR_StoolAP : AttachPoint;
