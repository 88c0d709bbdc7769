namespace Mobbi.RecycleAndGo;

/// <summary>
/// Component for the machine that makes gifts from bricks. While it works, it chews, rolls its eyes and emits steam. It laughs when it is
/// touched.
/// </summary>
public sealed class RecyclingMachine : Component, IPointerDown
{
    const float ChewTime = 2.6f;
    const float Bites = 9;
    const float Squash = .045f;
    const float EyeRoll = .13f;
    const float Giggle = .5f;
    const float Munch = .6f;

    public Transform body = null!;

    public Transform[] pupils = [];

    public ParticleSystem[] steam = [];

    Vector3[] pupilPositions = [];
    Coroutine? moving;

    /// <summary>Makes the machine chew and emit steam until the gift appears.</summary>
    public void AnimateChewing()
    {
        foreach (var pipe in steam) pipe.Play();
        AnimateSquash(ChewTime, Bites);
        for (float time = .2f; time < ChewTime - Munch; time += Munch) After(time, () => PlaySoundIfActive("sfx_munch"));
        After(ChewTime, () => PlaySoundIfActive("sfx_burp"));
    }

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        Sound.Restart("vo_character_laugh", Transform);
        if (moving is not { IsRunning: true }) AnimateSquash(Giggle, 2);
    }

    void PlaySoundIfActive(string sound)
    {
        if (MNSceneController.Instance.IsActiveScene) Sound.Play(sound, Transform);
    }

    protected override void OnCreated() => pupilPositions = [.. pupils.Select(static pupil => pupil.LocalPosition)];

    void AnimateSquash(float duration, float bites) => Over(ref moving, duration, progress =>
    {
        float bite = MathF.Sin(progress * bites * MathF.Tau) * Squash * MathF.Min(1, 6 * (1 - progress));
        body.LocalScale = new(1 + bite, 1 - bite, 1);
        var roll = progress < 1 ? Angle.Direction(-90 + 360 * progress * bites / 2) * EyeRoll : default;
        for (int i = 0; i < pupils.Length; i++) pupils[i].LocalPosition = pupilPositions[i] + new Vector3(roll, 0);
    });
}
