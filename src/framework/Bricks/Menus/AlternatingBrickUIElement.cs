namespace Mobbi;

/// <summary>Menu button that dispenses bricks of one shape with alternating textures. Shows the next brick.</summary>
public class AlternatingBrickUIElement : BrickUIElement
{
    /// <summary>Button images of the bricks, in the same order as their textures.</summary>
    public Texture[] alternatingSprites = [];

    public Texture[] alternatingTextures = [];

    public UiImage buttonImage = null!;

    int index;

    protected override KiroBrick CreateBrick()
    {
        var brick = base.CreateBrick();
        brick.SetTexture(alternatingTextures[index % alternatingTextures.Length]);
        index++;
        buttonImage.Texture = alternatingSprites[index % alternatingSprites.Length];
        return brick;
    }
}
