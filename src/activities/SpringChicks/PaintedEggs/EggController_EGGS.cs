using Toybox.Toys.Stickers;

namespace Mobbi.SpringToLife;

/// <summary>One of the eggs on the table, with the colours and the stickers that the child has given it.</summary>
public sealed class EggController_EGGS : AbstractTappable
{
    /// <summary>Counts like the large egg, so that stickers keep their places.</summary>
    public UiRect stickerContainer = null!;

    public UiImage eggTopImage = null!;
    public UiImage eggBottomImage = null!;

    /// <summary>The colours that take turns; as many of one as of the other.⧉2</summary>
    public Texture[] eggTopSprites = [];
    public Texture[] eggBottomSprites = [];

    readonly List<Sticker> placedStickers = [];
    int eggTopIndex;
    int eggBottomIndex;

    public Texture TopSprite => eggTopSprites[eggTopIndex];

    public Texture BottomSprite => eggBottomSprites[eggBottomIndex];

    public IReadOnlyList<Sticker> GetStickers() => placedStickers;

    public void AddSticker(Sticker sticker)
    {
        sticker.Transform.SetParent(stickerContainer.Transform, keepWorld: false);
        placedStickers.Add(sticker);
    }

    /// <summary>They belong to somebody else now.</summary>
    public void ClearStickers() => placedStickers.Clear();

    public void IncrementTopEgg()
    {
        eggTopIndex = (eggTopIndex + 1) % eggTopSprites.Length;
        Show();
    }

    public void IncrementBottomEgg()
    {
        eggBottomIndex = (eggBottomIndex + 1) % eggBottomSprites.Length;
        Show();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        eggBottomIndex = Chance.Range(0, eggTopSprites.Length);
        eggTopIndex = eggBottomIndex;
        Show();
    }

    protected override void HandleTap() { }

    void Show()
    {
        eggTopImage.Texture = TopSprite;
        eggBottomImage.Texture = BottomSprite;
    }
}
