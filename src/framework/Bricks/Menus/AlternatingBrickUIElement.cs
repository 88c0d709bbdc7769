namespace Mobbi;

/// <summary>Hands out one kind of brick with changing prints, and always shows the next one.</summary>
public class AlternatingBrickUIElement : BrickUIElement
{
    /// <summary>What the button shows for each print.</summary>
    public Picture[] alternatingSprites = [];

    public Picture[] alternatingTextures = [];

    public UiImage buttonImage = null!;

    int pointer;

    protected override KiroBrick MakeBrick()
    {
        var brick = base.MakeBrick();
        brick.SetTexture(alternatingTextures[pointer++ % alternatingTextures.Length]);
        buttonImage.Picture = alternatingSprites[pointer % alternatingSprites.Length];
        return brick;
    }
}
