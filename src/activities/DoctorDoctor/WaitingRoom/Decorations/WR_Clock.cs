namespace Mobbi.DoctorDoctor;

/// <summary>Component for the clock on the wall of the waiting room.</summary>
sealed class WR_Clock() : HoppingDecoration("waitingroom_clock_ontap");
