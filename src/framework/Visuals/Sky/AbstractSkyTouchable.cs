namespace Mobbi;

/// <summary>
/// A sun or a cloud that answers fingers. When it has been switched off, or the app has lost the window, it is as if nobody had touched it.
/// </summary>
public abstract class AbstractSkyTouchable : Component
{
    MobbiTouchInput touchInput = null!;

    public abstract void HandleTouch(PointerEvent? eventData, float eventValue, MobbiTouchInputType eventType);

    protected override void OnCreated() => touchInput = MobbiTouchInput.Connect(this, HandleTouch);

    protected override void OnDestroyed() => touchInput.OnPlainTouch -= HandleTouch;

    protected override void OnDisabled() => Rest();

    protected override void OnFocus(bool hasFocus)
    {
        if (hasFocus) return;
        StopCoroutines();
        Rest();
    }

    /// <summary>Its routines have stopped. What they would have ended later ends here.</summary>
    protected abstract void Rest();
}
