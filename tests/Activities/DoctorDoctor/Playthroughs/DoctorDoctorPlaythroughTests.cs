namespace Mobbi.DoctorDoctor.Tests;

public sealed class DoctorDoctorPlaythroughTests() : PlaythroughTests(DoctorDoctorSet.Register);
