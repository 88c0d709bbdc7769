namespace Mobbi.DoctorDoctor;

/// <summary>Patient in the treatment room, who is always a kid.</summary>
sealed class Patient : AbstractPatient
{
    public CharacterId PatientId;

    protected override void HandleDrops()
    {
        SoreEyeCount--;
        if (SoreEyeCount == 0) eyes.ForEach(eye => FadeOut(eye, seconds: .3f));
    }
}
