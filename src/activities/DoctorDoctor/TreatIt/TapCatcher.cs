namespace Mobbi.DoctorDoctor;

/// <summary>Takes the touches on the patient.</summary>
sealed class TapCatcher : MobbiTouchInput;
