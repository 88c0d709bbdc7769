namespace Toybox.Toys.Practices;

/// <summary>A patient breathes and blinks, and laughs when it is tickled.</summary>
public sealed class PatientAnimation : Component
{
    const float BlinkSeconds = .14f;
    const float LaughSeconds = 1.1f;

    /// <summary>Shut eyes, one pair on each face.</summary>
    public readonly List<UiImage> lids = [];

    public UiImage laughingFace = null!;
    public string laughSound = "vo_character_laugh";

    float time;
    float untilBlink;
    float laughter;

    /// <summary>Told by the room.</summary>
    public ITreatmentRoom Room { get; internal set; } = null!;

    public void Tickle()
    {
        // It is no cure: the case goes on asking.
        Room.PlayAudio(laughSound);
        laughter = LaughSeconds;
    }

    public void CalmDown() => laughter = 0;

    protected override void OnDisabled() => CalmDown();

    protected override void OnUpdate()
    {
        time += Time.Delta;
        laughter = MathF.Max(0, laughter - Time.Delta);
        untilBlink -= Time.Delta;
        if (untilBlink < -BlinkSeconds) untilBlink = Chance.Range(1.5f, 4);
        foreach (var pair in lids) pair.SetShown(untilBlink < 0);
        laughingFace.SetShown(laughter > 0);
        float squash = .007f * MathF.Sin(2.2f * time) + .05f * laughter / LaughSeconds * MathF.Sin(26 * laughter);
        Transform.LocalScale = new(1 - squash, 1 + squash, 1);
        this.Tilt(3 * laughter / LaughSeconds * MathF.Sin(13 * laughter));
    }
}
