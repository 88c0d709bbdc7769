namespace Mobbi;

/// <summary>
/// Base class for suns and clouds that react to touches. Reactions end when the object is deactivated or the app loses focus.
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

    /// <summary>
    /// Restores the initial state of the sun or cloud. Called when the object's coroutines have stopped before their end.
    /// </summary>
    protected abstract void ResetState();

    protected override void OnDestroyed() => touchInput.OnTouchOrLenientTap -= HandleTouch;
}
