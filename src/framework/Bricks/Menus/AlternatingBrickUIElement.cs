namespace Mobbi;

/// <summary>Hands out one kind of brick with changing prints, and always shows the next one.</summary>
public class AlternatingBrickUIElement : BrickUIElement
{
    /// <summary>What the button shows for each print.</summary>
    public Texture[] alternatingSprites = [];

    public Texture[] alternatingTextures = [];

    public UiImage buttonImage = null!;

    int pointer;

    protected override KiroBrick CreateBrick()
    {
        var brick = base.CreateBrick();
        brick.SetTexture(alternatingTextures[pointer++ % alternatingTextures.Length]);
        buttonImage.Texture = alternatingSprites[pointer % alternatingSprites.Length];
        return brick;
    }
}
