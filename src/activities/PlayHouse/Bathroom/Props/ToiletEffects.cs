namespace Mobbi.PlayHouse;

/// <summary>
/// What the child sees of the toilet while the camera looks away from it: notes, drops and a little cloud that drift into the picture. The
/// duck in the tub looks away too.
/// </summary>
sealed class ToiletEffects : Component
{
    public ParticleSystem notes = null!;
    public ParticleSystem drops = null!;
    public ParticleSystem cloud = null!;
    public Transform duck = null!;

    /// <summary>Degrees to its right.</summary>
    public float lookAwayAngle = 115;

    Coroutine? turning;
    Quaternion restRotation;

    public void Begin() => Turn(restRotation * Angle.Euler(0, lookAwayAngle, 0));

    public void End()
    {
        notes.Stop();
        Turn(restRotation);
    }

    public void Whistle() => notes.Play();

    public void Plop()
    {
        notes.Stop();
        drops.Emit(9);
        duck.Object.Animate("Wobble");
    }

    public void Stink()
    {
        cloud.Emit(7);
        duck.Object.Animate("Wobble");
    }

    protected override void OnCreated() => restRotation = duck.Rotation;

    void Turn(Quaternion to)
    {
        var from = duck.Rotation;
        if (from != to) Over(ref turning, .35f, progress => duck.Rotation = Blend.Lerp(from, to, Easing.Back.Out(progress)));
    }
}
