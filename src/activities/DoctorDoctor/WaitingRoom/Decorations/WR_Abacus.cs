namespace Mobbi.DoctorDoctor;

/// <summary>Abacus in the play corner of the waiting room. Hops when tapped.</summary>
sealed class WR_Abacus() : HoppingDecoration("waitingroom_abacus");
