namespace Mobbi;

/// <summary>Hands out one kind of brick in changing colours, and always shows the next one.</summary>
public class AlternatingColorBrickUIElement : BrickUIElement
{
    public List<Tint> brickColors = [];

    /// <summary>What the button shows for each colour.</summary>
    public List<Texture> brickImages = [];

    /// <summary>The one on its own object, if the scene names no other.</summary>
    public UiImage? buttonImage;

    /// <summary>The rest of the brick keeps its colours.</summary>
    public bool setColorOnFirstMaterialOnly;

    int pointer;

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
        var colour = brickColors[pointer++ % brickColors.Count];
        if (setColorOnFirstMaterialOnly) brick.SetColorOnFirstMaterial(colour);
        else brick.SetColor(colour);
        ShowNext();
        return brick;
    }

    void ShowNext()
    {
        if (brickImages.Count > 0) buttonImage?.Texture = brickImages[pointer % brickImages.Count];
    }
}
