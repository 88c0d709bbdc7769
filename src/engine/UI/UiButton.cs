namespace Toybox;

/// <summary>Does something when it is clicked. It takes touches on the pictures that it holds.</summary>
public sealed class UiButton : UiControl, IPointerClick
{
    public event Action? Clicked;

    /// <summary>Clicks it as a finger would.</summary>
    public void Click()
    {
        if (CanInteract) Raise(Clicked);
    }

    /// <summary>Takes all listeners off.</summary>
    public void ClearClicked() => Clicked = null;

    public void OnPointerClick(PointerEvent pointer) => Click();
}
