namespace Mobbi.PlayHouse;

/// <summary>Component for a window that opens when tapped, and closes again after a delay.</summary>
sealed class BathroomWindow : BasicWindowDoor, IPointerClick
{
    public void OnPointerClick(PointerEvent pointer) => WindowTapped();
}
