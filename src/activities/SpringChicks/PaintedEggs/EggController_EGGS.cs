using Toybox.Toys.Stickers;

namespace Mobbi.SpringToLife;

/// <summary>Small egg on the table, with the colours and stickers that the player has chosen.</summary>
public sealed class EggController_EGGS : AbstractTappable
{
    /// <summary>
    /// Parent of the stickers on the small egg. Its coordinate system matches that of the large egg, so that stickers keep their positions.
    /// </summary>
    public UiRect stickerContainer = null!;

    public UiImage eggTopImage = null!;
    public UiImage eggBottomImage = null!;

    /// <summary>Textures of the egg's upper half, one per colour. Each tap switches to the next one.</summary>
    public Texture[] eggTopSprites = [];

    /// <summary>Textures of the egg's lower half, one per colour. There are as many as for the upper half.</summary>
    public Texture[] eggBottomSprites = [];

    readonly List<Sticker> placedStickers = [];
    int eggTopIndex;
    int eggBottomIndex;

    public Texture TopSprite => eggTopSprites[eggTopIndex];

    public Texture BottomSprite => eggBottomSprites[eggBottomIndex];

    protected override void OnCreated()
    {
        base.OnCreated();
        int colourCount = Math.Min(eggTopSprites.Length, eggBottomSprites.Length);
        eggBottomIndex = GameRandom.Range(0, colourCount);
        eggTopIndex = eggBottomIndex;
        Show();
    }

    void Show()
    {
        eggTopImage.Texture = TopSprite;
        eggBottomImage.Texture = BottomSprite;
    }

    public IReadOnlyList<Sticker> GetStickers() => placedStickers;

    /// <summary>Reparents a sticker to this egg and keeps its local position.</summary>
    public void AddSticker(Sticker sticker)
    {
        sticker.Transform.SetParent(stickerContainer.Transform, keepWorld: false);
        placedStickers.Add(sticker);
    }

    /// <summary>Clears the list of stickers on the small egg, once they have moved to the large egg.</summary>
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

    protected override void HandleTap() { }
}
