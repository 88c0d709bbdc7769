namespace Mobbi.PlayHouse;

/// <summary>Window that opens when tapped, and closes again after a delay.</summary>
sealed class BathroomWindow : BasicWindowDoor, IPointerClick
{
    public void OnPointerClick(PointerEvent pointer) => WindowTapped();
}
