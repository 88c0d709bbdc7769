namespace Toybox;

/// <summary>Button that can be clicked. Images on the same object or on its descendants receive its touches.</summary>
public sealed class UiButton : UiControl, IPointerClick
{
    public event Action? Clicked;

    /// <summary>Clicks the button as a touch would. Does nothing if it is not interactable.</summary>
    public void Click()
    {
        if (CanInteract) Raise(Clicked);
    }

    /// <summary>Removes all handlers of <see cref="Clicked"/>.</summary>
    public void ClearClicked() => Clicked = null;

    public void OnPointerClick(PointerEvent pointer) => Click();
}
