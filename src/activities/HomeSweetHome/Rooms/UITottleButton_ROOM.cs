namespace Mobbi.HomeSweetHome;

/// <summary>
/// Component for a button with a portrait of a figure or animal. The button moves the camera to the room of this figure, and is highlighted
/// while the camera is there.
/// </summary>
public sealed class UITottleButton_ROOM : Component
{
    const float SelectedScale = 1.22f;

    public CameraIntrestPoint_ROOM intrestPoint = null!;
    public UiImage image = null!;
    public UiButton button = null!;
    public Colour selected = Palette.Carrot;
    public Colour deselected = Palette.Milk;

    public void SetImage(bool isSelected)
    {
        image.Colour = isSelected ? selected : deselected;
        Transform.LocalScale = new(isSelected ? SelectedScale : 1);
    }
}
