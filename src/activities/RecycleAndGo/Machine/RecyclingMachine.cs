namespace Mobbi.RecycleAndGo;

/// <summary>
/// Recycling machine that makes gifts from bricks. It chews, rolls its eyes and emits steam while working, and laughs when touched.
/// </summary>
public sealed class RecyclingMachine : Component, IPointerDown
{
    const float ChewTime = 2.6f;
    const float ChewCount = 9;
    const float LaughTime = .5f;
    const float LaughCount = 2;

    /// <summary>Interval between munching sounds, in seconds.</summary>
    const float ChewSoundInterval = .6f;

    /// <summary>Strength of the squash and stretch animation: the maximum change in width and height, as a fraction of the size.</summary>
    const float SquashStrength = .045f;

    /// <summary>Radius of each pupil's circular path while the machine rolls its eyes, in toy units.</summary>
    const float PupilRollRadius = .13f;

    /// <summary>
    /// Fade-out rate of the squash, per unit of animation progress. At 6, it fades out over the last sixth of the animation.
    /// </summary>
    const float FadeOutRate = 6;

    public Transform body = null!;

    public Transform[] pupils = [];

    public ParticleSystem[] steam = [];

    Vector3[] pupilPositions = [];
    Coroutine? squashing;

    /// <summary>Plays the chewing animation, with steam and munching sounds, until the gift appears.</summary>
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
