namespace Mobbi.PlayHouse;

/// <summary>Component for a window or garden door that opens and closes when it is pressed.</summary>
sealed class KitchenWindow : HingedDoor, IPointerDown
{
    /// <summary>Raised when the player has pressed the window or door, after it has begun to move.</summary>
    public event Action? Pressed;

    public void OnPointerDown(PointerEvent pointer)
    {
        if (IsOpen) Close();
        else Open();
        Pressed?.Invoke();
    }
}
