using Toybox.Toys.Stickers;

namespace Mobbi.SpringToLife;

/// <summary>Small egg on the table, with the colours and stickers that the player has chosen.</summary>
public sealed class EggController_EGGS : AbstractTappable
{
    /// <summary>Parent of the stickers. It has the same coordinates as the large egg, so that the stickers keep their positions.</summary>
    public UiRect stickerContainer = null!;

    public UiImage eggTopImage = null!;
    public UiImage eggBottomImage = null!;

    /// <summary>Pictures of the upper half in all colours. A tap selects the next one.</summary>
    public Texture[] eggTopSprites = [];

    /// <summary>Pictures of the lower half, as many as for the upper half.</summary>
    public Texture[] eggBottomSprites = [];

    readonly List<Sticker> placedStickers = [];
    int eggTopIndex;
    int eggBottomIndex;

    public Texture TopSprite => eggTopSprites[eggTopIndex];

    public Texture BottomSprite => eggBottomSprites[eggBottomIndex];

    public IReadOnlyList<Sticker> GetStickers() => placedStickers;

    /// <summary>Moves a sticker to the egg. It keeps its position relative to its parent.</summary>
    public void AddSticker(Sticker sticker)
    {
        sticker.Transform.SetParent(stickerContainer.Transform, keepWorld: false);
        placedStickers.Add(sticker);
    }

    /// <summary>Forgets the stickers, which have been moved to the large egg.</summary>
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
