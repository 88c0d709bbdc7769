namespace Mobbi.DoctorDoctor;

/// <summary>Abacus in the play corner.</summary>
sealed class WR_Abacus() : HoppingDecoration("waitingroom_abacus");
