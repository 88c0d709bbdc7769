namespace Mobbi.AmusementPark;

/// <summary>A sun that whirls and pulses at a press, harder after many quick ones, and for as long as the finger stays.</summary>
sealed class AP_Sun : Component, IPointerDown, IPointerUp
{
    const float BaseRotation = -140;
    const float SpamRotation = -210;
    const float NormalDuration = 2.5f;
    const float SpamDuration = 4.5f;
    const float LoopingDuration = 2;
    const float TapResetDelay = 1.5f;
    const float SpamFactor = 1.5f;

    const int SpamTaps = 3;

    /// <summary>How much it grows over a pulse, and how far its rays stretch.⧉2</summary>
    public KeyCurve wobbleCurve = new((0, 0), (.12f, .14f), (.3f, -.07f), (.5f, .05f), (.75f, -.02f), (1, 0));
    public KeyCurve rayWobbleCurve = new((0, 0), (.15f, .35f), (.35f, -.25f), (.6f, .16f), (.8f, -.08f), (1, 0));

    public Transform[] rays = [];

    /// <summary>All but the face.</summary>
    public Transform rotatingParts = null!;

    Vector3 baseScale;
    PointerEvent? press;
    Coroutine? spin;
    Coroutine? pulse;
    Coroutine? forget;
    int tapCount;

    bool IsHeld => press is { IsDown: true };

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        if (IsHeld) return;
        press = pointer;
        bool isSpam = ++tapCount >= SpamTaps;
        Restart(ref spin, Spin(isSpam ? SpamDuration : NormalDuration, isSpam ? SpamRotation : BaseRotation));
        Restart(ref pulse, Pulse(isSpam ? SpamDuration : NormalDuration, isSpam ? SpamFactor : 1));
        After(ref forget, TapResetDelay, () => tapCount = 0);
        Sound.Play("sfx_default_sunMultiSpin", Transform);
    }

    void IPointerUp.OnPointerUp(PointerEvent pointer)
    {
        if (pointer == press) press = null;
    }

    protected override void OnCreated() => baseScale = Transform.LocalScale;

    IEnumerator<Wait> Spin(float duration, float amount)
    {
        for (float time = 0; time <= duration || IsHeld;)
        {
            rotatingParts.Rotate(z: (1 - time / duration) * amount * Time.Delta);
            // Held beyond the middle, it does not grow tired.
            time = time / duration >= .5f && IsHeld ? .5f : time + Time.Delta;
            yield return Wait.Frame;
        }
    }

    IEnumerator<Wait> Pulse(float duration, float factor)
    {
        yield return WaitForBeat(duration, factor);
        while (IsHeld) yield return WaitForBeat(LoopingDuration, 1);
    }

    Wait WaitForBeat(float duration, float factor) => Over(duration, progress =>
    {
        Transform.LocalScale = baseScale * (1 + wobbleCurve.Evaluate(progress) * factor);
        for (int i = 0; i < rays.Length; i++) rays[i].LocalScale = new(1, 1 + (i % 2 == 0 ? -1 : 1) * rayWobbleCurve.Evaluate(progress), 1);
    });
}
