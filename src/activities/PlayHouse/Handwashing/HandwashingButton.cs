namespace Mobbi.PlayHouse;

/// <summary>
/// Base class for the buttons of the hand-washing game. Ignores long presses, so that a hand resting on the screen does not trigger the
/// button.
/// </summary>
abstract class HandwashingButton : Component, IPointerDown, IPointerUp
{
    /// <summary>Maximum duration of a press that triggers the button, in seconds.</summary>
    const float ClickTriggerTime = .35f;

    double pointerDownTime;

    public void OnPointerDown(PointerEvent pointer) => pointerDownTime = Time.Now;

    public void OnPointerUp(PointerEvent pointer)
    {
        if (Time.Now - pointerDownTime < ClickTriggerTime) HandleClick();
    }

    protected abstract void HandleClick();
}
