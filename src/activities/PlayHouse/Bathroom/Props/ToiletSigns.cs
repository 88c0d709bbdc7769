namespace Mobbi.PlayHouse;

/// <summary>
/// What the child sees of the toilet while the camera looks away from it: notes, drops and a little cloud that drift into the picture. The
/// duck in the tub looks away too.
/// </summary>
sealed class ToiletSigns : Component
{
    public ParticleSystem notes = null!, drops = null!, cloud = null!;
    public Transform duck = null!;

    /// <summary>Degrees to its right.</summary>
    public float lookingAway = 115;

    Coroutine? turning;
    Quaternion usual;

    public void Begin() => Turn(usual * Angle.Euler(0, lookingAway, 0));

    public void End()
    {
        notes.Stop();
        Turn(usual);
    }

    public void Whistle() => notes.Play();

    public void Plop()
    {
        notes.Stop();
        drops.Emit(9);
        duck.Object.Act("Wobble");
    }

    public void Stink()
    {
        cloud.Emit(7);
        duck.Object.Act("Wobble");
    }

    protected override void OnCreated() => usual = duck.Rotation;

    void Turn(Quaternion to)
    {
        var from = duck.Rotation;
        if (from != to) Over(ref turning, .35f, progress => duck.Rotation = Blend.Lerp(from, to, Easing.Back.Out(progress)));
    }
}
