namespace Mobbi;

/// <summary>
/// Base class for suns and clouds that react to touches. The reaction stops when the object is deactivated or the app loses focus.
/// </summary>
public abstract class AbstractSkyTouchable : Component
{
    MobbiTouchInput touchInput = null!;

    protected override void OnCreated() => touchInput = MobbiTouchInput.Connect(this, HandleTouch);

    public abstract void HandleTouch(PointerEvent? eventData, float eventValue, MobbiTouchInputType eventType);

    protected override void OnFocus(bool hasFocus)
    {
        if (hasFocus) return;
        StopCoroutines();
        ResetState();
    }

    protected override void OnDisabled() => ResetState();

    /// <summary>Resets the sun or cloud to its initial state, after its reaction to a touch was interrupted.</summary>
    protected abstract void ResetState();

    protected override void OnDestroyed() => touchInput.OnTouchOrLenientTap -= HandleTouch;
}
