namespace Mobbi.PlayHouse;

/// <summary>A window that a tap swings open, and that shuts again by itself.</summary>
sealed class BathroomWindow : BasicWindowDoor, IPointerClick
{
    public void OnPointerClick(PointerEvent pointer) => WindowTapped();
}
