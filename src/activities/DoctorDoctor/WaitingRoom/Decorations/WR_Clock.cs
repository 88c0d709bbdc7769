namespace Mobbi.DoctorDoctor;

/// <summary>The clock on the wall.</summary>
sealed class WR_Clock() : HoppingDecoration("waitingroom_clock_ontap");
