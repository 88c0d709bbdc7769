namespace Mobbi.PlayHouse;

/// <summary>A window or the garden door, which a press opens and shuts.</summary>
sealed class KitchenWindow : HingedDoor, IPointerDown
{
    /// <summary>Raised after it has begun to swing.</summary>
    public event Action? Pressed;

    public void OnPointerDown(PointerEvent pointer)
    {
        if (IsOpen) Close();
        else Open();
        Pressed?.Invoke();
    }
}
