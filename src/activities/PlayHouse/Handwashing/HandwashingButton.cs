namespace Mobbi.PlayHouse;

/// <summary>A button of the hand-washing game. A hand that rests on it does not press it.</summary>
abstract class HandwashingButton : Component, IPointerDown, IPointerUp
{
    /// <summary>Seconds within which it has to be let go.</summary>
    const float ClickTriggerTime = .35f;

    double pointerDownTime;

    public void OnPointerDown(PointerEvent pointer) => pointerDownTime = Time.Now;

    public void OnPointerUp(PointerEvent pointer)
    {
        if (Time.Now - pointerDownTime < ClickTriggerTime) HandleClick();
    }

    protected abstract void HandleClick();
}
