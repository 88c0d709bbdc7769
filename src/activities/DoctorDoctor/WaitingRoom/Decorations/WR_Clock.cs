namespace Mobbi.DoctorDoctor;

/// <summary>Clock on the wall.</summary>
sealed class WR_Clock() : HoppingDecoration("waitingroom_clock_ontap");
