namespace Mobbi.PlayHouse;

/// <summary>Window or garden door that opens and closes when pressed.</summary>
sealed class KitchenWindow : HingedDoor, IPointerDown
{
    /// <summary>Raised when the player presses the window or door, after it has started to move.</summary>
    public event Action? Pressed;

    public void OnPointerDown(PointerEvent pointer)
    {
        if (IsOpen) Close();
        else Open();
        Pressed?.Invoke();
    }
}
