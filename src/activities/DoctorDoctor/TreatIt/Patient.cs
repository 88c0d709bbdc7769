namespace Mobbi.DoctorDoctor;

/// <summary>One of the five children, with something wrong.</summary>
sealed class Patient : AbstractPatient
{
    public CharacterId PatientId;

    protected override void HandleDrops()
    {
        if (--SoreEyesCount == 0) eyes.ForEach(eye => FadeOut(eye, .3f));
    }
}
