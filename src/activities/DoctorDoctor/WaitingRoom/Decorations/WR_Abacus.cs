namespace Mobbi.DoctorDoctor;

/// <summary>The abacus in the play corner.</summary>
sealed class WR_Abacus() : HoppingDecoration("waitingroom_abacus");
