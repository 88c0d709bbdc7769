namespace Mobbi.DoctorDoctor;

/// <summary>Component for the child in the treatment room.</summary>
sealed class Patient : AbstractPatient
{
    public CharacterId PatientId;

    protected override void HandleDrops()
    {
        SoreEyeCount--;
        if (SoreEyeCount == 0) eyes.ForEach(eye => FadeOut(eye, seconds: .3f));
    }
}
