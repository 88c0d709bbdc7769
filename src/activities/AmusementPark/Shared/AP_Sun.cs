namespace Mobbi.AmusementPark;

/// <summary>
/// Sun that spins and pulses when tapped, and keeps going while the player holds it. Several quick taps make the effect stronger.
/// </summary>
sealed class AP_Sun : Component, IPointerDown, IPointerUp
{
    // Initial rotation speed of the sun after a single tap, in degrees per second.
    const float NormalSpeed = -140;

    // Initial rotation speed of the sun after several quick taps, in degrees per second.
    const float FastSpeed = -210;

    const float NormalDuration = 2.5f;
    const float LongDuration = 4.5f;

    // Duration of each further pulse of the sun while the player holds it, in seconds.
    const float HeldPulseDuration = 2;

    // Time within the spin animation to which it is repeatedly reset while the player holds the sun, in seconds.
    const float HeldSpinTime = .5f;

    // Minimum number of quick taps after which the sun spins and pulses more.
    const int QuickTaps = 3;

    // Time without a tap after which the number of quick taps is reset, in seconds.
    const float TapResetDelay = 1.5f;

    const float StrongPulse = 1.5f;

    /// <summary>Relative change in the sun's scale during a pulse, over normalised time (0 to 1).</summary>
    public KeyframeCurve wobbleCurve = new((0, 0), (.12f, .14f), (.3f, -.07f), (.5f, .05f), (.75f, -.02f), (1, 0));

    /// <summary>
    /// Relative change in the length of the sun's rays during a pulse, over normalised time (0 to 1). Every other ray shrinks while the
    /// rest stretch.
    /// </summary>
    public KeyframeCurve rayWobbleCurve = new((0, 0), (.15f, .35f), (.35f, -.25f), (.6f, .16f), (.8f, -.08f), (1, 0));

    public Transform[] rays = [];

    /// <summary>Parent of the sun's disc and rays, which rotate behind the face.</summary>
    public Transform rotatingParts = null!;

    Vector3 baseScale;
    PointerEvent? press;
    Coroutine? spin;
    Coroutine? pulse;
    Coroutine? tapReset;
    int tapCount;

    bool IsHeld => press is { IsDown: true };

    protected override void OnCreated() => baseScale = Transform.LocalScale;

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        if (IsHeld) return;
        press = pointer;
        tapCount++;
        bool isQuick = tapCount >= QuickTaps;
        float duration = isQuick ? LongDuration : NormalDuration;
        Restart(ref spin, Spin(duration, isQuick ? FastSpeed : NormalSpeed));
        Restart(ref pulse, Pulse(duration, isQuick ? StrongPulse : 1));
        After(ref tapReset, TapResetDelay, () => tapCount = 0);
        Sound.Play("sfx_default_sunMultiSpin", Transform);
    }

    IEnumerator<Wait> Spin(float duration, float speed)
    {
        float time = 0;
        while (time <= duration || IsHeld)
        {
            float progress = time / duration;
            rotatingParts.Rotate(z: (1 - progress) * speed * Time.Delta);
            // Set back the time, so that the sun does not come to rest while the player holds it.
            if (progress >= .5f && IsHeld) time = HeldSpinTime;
            else time += Time.Delta;
            yield return Wait.NextFrame;
        }
    }

    IEnumerator<Wait> Pulse(float duration, float strength)
    {
        yield return PulseOnce(duration, strength);
        while (IsHeld) yield return PulseOnce(HeldPulseDuration, strength: 1);
    }

    Wait PulseOnce(float duration, float strength) => Over(duration, progress =>
    {
        Transform.LocalScale = baseScale * (1 + wobbleCurve.Evaluate(progress) * strength);
        float stretch = rayWobbleCurve.Evaluate(progress);
        for (int i = 0; i < rays.Length; i++)
        {
            float length = i % 2 == 0 ? 1 - stretch : 1 + stretch;
            rays[i].LocalScale = new(1, length, 1);
        }
    });

    void IPointerUp.OnPointerUp(PointerEvent pointer)
    {
        if (pointer == press) press = null;
    }
}
