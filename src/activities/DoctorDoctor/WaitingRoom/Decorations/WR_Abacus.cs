namespace Mobbi.DoctorDoctor;

/// <summary>Component for the abacus in the play corner of the waiting room.</summary>
sealed class WR_Abacus() : HoppingDecoration("waitingroom_abacus");
