namespace Toybox.Toys.Practices;

/// <summary>Procedural animation that makes a patient breathe, blink, and laugh when tickled.</summary>
public sealed class PatientAnimation : Component
{
    const float BlinkSeconds = .14f;
    const float LaughSeconds = 1.1f;

    /// <summary>Images of the patient's closed eyes, one for each face.</summary>
    public readonly List<UiImage> eyelids = [];

    public UiImage laughingFace = null!;
    public string laughSound = "vo_character_laugh";

    float time;

    // Time until the next blink, in seconds. Negative while the eyes are closed.
    float timeUntilBlink;
    float laughTimeLeft;

    /// <summary>Treatment room of the patient, set by the room itself.</summary>
    public ITreatmentRoom Room { get; internal set; } = null!;

    bool AreEyesClosed => timeUntilBlink < 0;

    public void Tickle()
    {
        // Unlike a treatment, tickling does not restart the idle timer, so the sound is played directly.
        Room.PlayAudio(laughSound);
        laughTimeLeft = LaughSeconds;
    }

    public void CalmDown() => laughTimeLeft = 0;

    protected override void OnDisabled() => CalmDown();

    protected override void OnUpdate()
    {
        time += Time.Delta;
        laughTimeLeft = MathF.Max(0, laughTimeLeft - Time.Delta);
        UpdateEyes();
        laughingFace.SetShown(laughTimeLeft > 0);
        UpdateBody();
    }

    void UpdateEyes()
    {
        timeUntilBlink -= Time.Delta;
        if (timeUntilBlink < -BlinkSeconds) timeUntilBlink = GameRandom.Range(1.5f, 4);
        foreach (var closedEyes in eyelids) closedEyes.SetShown(AreEyesClosed);
    }

    // Stretches the body as the patient breathes, and shakes and tilts it as the patient laughs. Frequencies are in radians per second.
    void UpdateBody()
    {
        const float BreathStretch = .007f, BreathFrequency = 2.2f;
        const float LaughStretch = .05f, LaughFrequency = 26;
        const float LaughTilt = 3, LaughTiltFrequency = LaughFrequency / 2;
        float breath = BreathStretch * MathF.Sin(BreathFrequency * time);
        float laughter = LaughStretch * laughTimeLeft / LaughSeconds * MathF.Sin(LaughFrequency * laughTimeLeft);
        float stretch = breath + laughter;
        Transform.LocalScale = new(1 - stretch, 1 + stretch, 1);
        this.SetTilt(LaughTilt * laughTimeLeft / LaughSeconds * MathF.Sin(LaughTiltFrequency * laughTimeLeft));
    }
}
