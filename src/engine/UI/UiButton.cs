namespace Toybox;

/// <summary>Clickable button. Its touch area consists of the images on the same object and its descendants.</summary>
public sealed class UiButton : UiControl, IPointerClick
{
    public event Action? Clicked;

    /// <summary>Simulates a click. Has no effect if the button is not interactable.</summary>
    public void Click()
    {
        if (CanInteract) Raise(Clicked);
    }

    /// <summary>Removes all handlers of <see cref="Clicked"/>.</summary>
    public void ClearClicked() => Clicked = null;

    public void OnPointerClick(PointerEvent pointer) => Click();
}
