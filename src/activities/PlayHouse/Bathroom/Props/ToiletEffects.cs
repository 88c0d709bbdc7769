namespace Mobbi.PlayHouse;

/// <summary>
/// Effects that show that the toilet is in use while the camera is turned away. Musical notes, drops and a small cloud drift into view, and
/// the rubber duck in the bathtub looks away.
/// </summary>
sealed class ToiletEffects : Component
{
    /// <summary>Angle by which the rubber duck turns to its right to look away from the toilet, in degrees.</summary>
    const float LookAwayAngle = 115;

    public ParticleSystem notes = null!;
    public ParticleSystem drops = null!;
    public ParticleSystem cloud = null!;
    public Transform duck = null!;

    Coroutine? turning;
    Quaternion restRotation;

    protected override void OnCreated() => restRotation = duck.Rotation;

    public void TurnDuckAway() => TurnDuckTo(restRotation * Angle.Euler(0, LookAwayAngle, 0));

    void TurnDuckTo(Quaternion targetRotation)
    {
        const float Seconds = .35f;
        var startRotation = duck.Rotation;
        if (startRotation == targetRotation) return;
        Over(ref turning, Seconds, progress => duck.Rotation = Blend.Lerp(startRotation, targetRotation, Easing.Back.Out(progress)));
    }

    public void Reset()
    {
        notes.Stop();
        TurnDuckTo(restRotation);
    }

    public void PlayNotes() => notes.Play();

    public void ShowPlop()
    {
        notes.Stop();
        drops.Emit(9);
        duck.Object.TriggerAnimation("Wobble");
    }

    public void ShowStink()
    {
        cloud.Emit(7);
        duck.Object.TriggerAnimation("Wobble");
    }
}
