namespace Mobbi.RecycleAndGo;

/// <summary>
/// Component for the recycling machine, which makes gifts from bricks. While it works, it chews, rolls its eyes and emits steam. It laughs
/// when it is touched.
/// </summary>
public sealed class RecyclingMachine : Component, IPointerDown
{
    const float ChewTime = 2.6f;
    const float ChewCount = 9;
    const float LaughTime = .5f;
    const float LaughCount = 2;

    /// <summary>Interval between the munching sounds of the recycling machine, in seconds.</summary>
    const float ChewSoundInterval = .6f;

    /// <summary>Maximum change of the machine's width and height while it chews, as a fraction of its size.</summary>
    const float SquashStrength = .045f;

    /// <summary>Radius of the circle on which each pupil moves while the machine rolls its eyes, in toy units.</summary>
    const float PupilRollRadius = .13f;

    /// <summary>Speed at which the squash fades out at the end of an animation, per unit of progress.</summary>
    const float FadeOutRate = 6;

    public Transform body = null!;

    public Transform[] pupils = [];

    public ParticleSystem[] steam = [];

    Vector3[] pupilPositions = [];
    Coroutine? squashing;

    /// <summary>Makes the recycling machine chew and emit steam until the gift appears.</summary>
    public void AnimateChewing()
    {
        foreach (var particles in steam) particles.Play();
        AnimateSquash(ChewTime, ChewCount);
        for (float time = .2f; time < ChewTime - ChewSoundInterval; time += ChewSoundInterval)
            After(time, () => PlaySoundIfActive("sfx_munch"));
        After(ChewTime, () => PlaySoundIfActive("sfx_burp"));
    }

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        Sound.Restart("vo_character_laugh", Transform);
        if (squashing is not { IsRunning: true }) AnimateSquash(LaughTime, LaughCount);
    }

    protected override void OnCreated() => pupilPositions = [.. pupils.Select(static pupil => pupil.LocalPosition)];

    void PlaySoundIfActive(string sound)
    {
        if (MNSceneController.Instance.IsActiveScene) Sound.Play(sound, Transform);
    }

    void AnimateSquash(float duration, float squashCount) => Over(ref squashing, duration, progress =>
    {
        float squash = MathF.Sin(progress * squashCount * MathF.Tau) * SquashStrength * MathF.Min(1, FadeOutRate * (1 - progress));
        body.LocalScale = new(1 + squash, 1 - squash, 1);
        if (progress < 1) RollPupils(360 * progress * squashCount / 2);
        else MovePupils(default);
    });

    void RollPupils(float degrees) => MovePupils(Angle.Direction(-90 + degrees) * PupilRollRadius);

    void MovePupils(Vector2 offset)
    {
        for (int i = 0; i < pupils.Length; i++) pupils[i].LocalPosition = pupilPositions[i] + new Vector3(offset, 0);
    }
}
