namespace Mobbi.DoctorDoctor.Tests;

public sealed class DoctorDoctorTrials() : Trials(DoctorDoctorSet.Register);
