namespace Mobbi.AirplaneAdventures;

/// <summary>Object that spins when pressed. The fourth press in quick succession starts a longer spin.</summary>
public sealed class SpinningObject : Component, IPointerDown
{
    const int longSpinTrigger = 3;
    const float resetDelay = 1;
    const float ShortSpinSeconds = 1.5f;
    const float LongSpinSeconds = 3;
    const float StraightenSeconds = .4f;

    /// <summary>Rotation speed multiplier of a spin, over normalised time (0 to 1).</summary>
    public KeyframeCurve rotationSpeedDecrease = new((0, 1), (.6f, .55f), (1, 0));

    /// <summary>Maximum rotation speed, in degrees per frame.</summary>
    public float roationSpeed = 10;

    Coroutine? spin;
    double lastPressTime;
    int tapCount;
    bool isLongSpin;

    /// <summary>Raised when a press makes the object spin. The argument is true for a long spin.</summary>
    public event Action<bool>? OnTap;

    public void OnPointerDown(PointerEvent pointer)
    {
        if (isLongSpin) return;
        if (Time.Now - lastPressTime > resetDelay) tapCount = 0;
        lastPressTime = Time.Now;
        isLongSpin = tapCount >= longSpinTrigger;
        tapCount++;
        Restart(ref spin, RotateObject(isLongSpin ? LongSpinSeconds : ShortSpinSeconds));
        OnTap?.Invoke(isLongSpin);
    }

    IEnumerator<Wait> RotateObject(float duration)
    {
        yield return Over(duration, t =>
        {
            float degreesPerFrame = roationSpeed * rotationSpeedDecrease.Evaluate(t);
            Transform.Rotate(y: degreesPerFrame);
        });
        isLongSpin = false;
        // Rotates the object back to the front, because a flat object is invisible from the side.
        var start = Transform.Rotation;
        yield return Over(StraightenSeconds, t => Transform.Rotation = Blend.Lerp(start, Quaternion.Identity, t));
    }
}
