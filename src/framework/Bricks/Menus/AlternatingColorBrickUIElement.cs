namespace Mobbi;

/// <summary>Menu button that dispenses bricks of one shape in alternating colours. Shows the next brick.</summary>
public class AlternatingColorBrickUIElement : BrickUIElement
{
    public List<RgbaColour> brickColors = [];

    /// <summary>Button images of the bricks, in the same order as their colours.</summary>
    public List<Texture> brickImages = [];

    /// <summary>Image component that shows the next brick on the menu button. By default, the one on the same object.</summary>
    public UiImage? buttonImage;

    /// <summary>Whether to colour only the first material of each brick.</summary>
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
