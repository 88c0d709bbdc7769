namespace Mobbi.HomeSweetHome;

/// <summary>The portrait of somebody who lives in a room. It brings the camera there, and stands out as long as that looks at it.</summary>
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
