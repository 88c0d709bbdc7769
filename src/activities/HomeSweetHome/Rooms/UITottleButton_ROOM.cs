namespace Mobbi.HomeSweetHome;

/// <summary>
/// Button with the portrait of a room's resident. It moves the camera to the room, and is highlighted while the camera is there.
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
