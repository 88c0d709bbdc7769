namespace Mobbi;

/// <summary>Hands out one kind of brick with changing prints, and always shows the next one.</summary>
public class AlternatingBrickUIElement : BrickUIElement
{
    /// <summary>What the button shows for each print.</summary>
    public Picture[] alternatingSprites = [];

    public Picture[] alternatingTextures = [];

    public UiImage? buttonImage;

    int pointer;

    public override KiroBrick ItemDrop() => Alternate(base.ItemDrop());

    public override KiroBrick ItemDragOut(PointerEvent finger) => Alternate(base.ItemDragOut(finger));

    KiroBrick Alternate(KiroBrick brick)
    {
        brick.SetTexture(alternatingTextures[pointer++ % alternatingTextures.Length]);
        buttonImage!.Picture = alternatingSprites[pointer % alternatingSprites.Length];
        return brick;
    }
}
