namespace Mobbi.AirplaneAdventures;

/// <summary>Spins when it is pressed, and for long at the fourth quick press.</summary>
public sealed class SpinningObject : Component, IPointerDown
{
    const int longSpinTrigger = 3;
    const float resetDelay = 1;

    /// <summary>The share of its speed that is left, over a spin.</summary>
    public KeyCurve rotationSpeedDecrease = new((0, 1), (.6f, .55f), (1, 0));

    /// <summary>Degrees a frame.</summary>
    public float roationSpeed = 10;

    Coroutine? spin;
    double lastPress;
    int tapCount;
    bool isLongSpin;

    /// <summary>Tells whether the press has begun a long spin.</summary>
    public event Action<bool>? OnTap;

    public void OnPointerDown(PointerEvent finger)
    {
        if (isLongSpin) return;
        if (Time.Now - lastPress > resetDelay) tapCount = 0;
        lastPress = Time.Now;
        isLongSpin = tapCount++ >= longSpinTrigger;
        Restart(ref spin, RotateObject(isLongSpin ? 3 : 1.5f));
        OnTap?.Invoke(isLongSpin);
    }

    IEnumerator<Wait> RotateObject(float duration)
    {
        yield return Over(duration, share => Transform.Rotate(y: roationSpeed * rotationSpeedDecrease.At(share)));
        isLongSpin = false;
        // Left on its edge it could not be seen.
        var turned = Transform.Rotation;
        yield return Over(.4f, share => Transform.Rotation = Blend.Lerp(turned, Quaternion.Identity, share));
    }
}
