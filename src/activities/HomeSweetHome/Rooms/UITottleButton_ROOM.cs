namespace Mobbi.HomeSweetHome;

/// <summary>
/// Button with the portrait of a resident, which moves the camera to the resident's room. Highlighted while that room is in view.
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
