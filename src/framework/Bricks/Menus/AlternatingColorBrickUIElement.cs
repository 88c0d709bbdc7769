namespace Mobbi;

/// <summary>Menu button that dispenses bricks of one shape in alternating colours. The button shows the next brick.</summary>
public class AlternatingColorBrickUIElement : BrickUIElement
{
    public List<RgbaColour> brickColors = [];

    /// <summary>Images that the menu button shows, one for each brick colour.</summary>
    public List<Texture> brickImages = [];

    /// <summary>Image of the menu button, which shows the next brick. By default, the one on this object.</summary>
    public UiImage? buttonImage;

    /// <summary>Whether the colour is only applied to the first material of the brick.</summary>
    public bool setColorOnFirstMaterialOnly;

    int index;

    protected override void OnStarted()
    {
        base.OnStarted();
        buttonImage ??= this.Get<UiImage>();
        ShowNext();
    }

    protected override KiroBrick CreateBrick()
    {
        var brick = base.CreateBrick();
        if (brickColors.Count == 0) return brick;
        var colour = brickColors[index % brickColors.Count];
        index++;
        if (setColorOnFirstMaterialOnly) brick.SetColorOnFirstMaterial(colour);
        else brick.SetColor(colour);
        ShowNext();
        return brick;
    }

    void ShowNext()
    {
        if (brickImages.Count > 0) buttonImage?.Texture = brickImages[index % brickImages.Count];
    }
}
