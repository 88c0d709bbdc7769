namespace Mobbi.DoctorDoctor;

/// <summary>Clock on the wall of the waiting room. Hops when tapped.</summary>
sealed class WR_Clock() : HoppingDecoration("waitingroom_clock_ontap");
