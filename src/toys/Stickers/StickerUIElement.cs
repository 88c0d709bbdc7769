using Mobbi;

namespace Toybox.Toys.Stickers;

/// <summary>
/// Button in the tray of a <see cref="StickerGame"/>. Dragging pulls a new sticker out of it, and tapping places a new sticker in the
/// middle of the screen.
/// </summary>
public class StickerUIElement : Component, IDragSource
{
    /// <summary>Inactive sticker prefab, instantiated for each new sticker.</summary>
    public Sticker stickerTemplate = null!;

    /// <summary>Scale of new stickers, relative to <see cref="stickerTemplate"/>.</summary>
    public float initialScale = 1;

    int stickerCount;

    public StickerGame Game { get; set; } = null!;

    public void DragOut(PointerEvent pointer)
    {
        var sticker = CreateNewSticker(Game.stickerDragContainer);
        if (sticker.Transform.Parent!.Object.Require<UiRect>().PixelToLocal(pointer.Position) is { } point)
            sticker.Transform.LocalPosition = new(point, 0);
        Pointers.Transfer(pointer, sticker.Object);
    }

    /// <summary>Places a new sticker in the middle of the screen. Called when the tray button is tapped.</summary>
    public virtual void HandleButtonClick()
    {
        if (Game.stickerContainer.PixelToLocal(Screen.Size / 2) is not { } centre) return;
        var sticker = CreateNewSticker(Game.stickerContainer);
        sticker.Transform.LocalPosition = new(centre, 0);
        sticker.HandlePlacement();
    }

    /// <summary>Instantiates the sticker prefab. Every second sticker is mirrored, if this is allowed.</summary>
    public Sticker CreateNewSticker(UiRect parent)
    {
        var sticker = stickerTemplate.Object.Copy(parent.Transform, isActive: true).Require<Sticker>();
        sticker.Game = Game;
        Game.AddSticker(sticker);
        bool isMirrored = stickerCount % 2 == 1 && sticker.mirrorable;
        stickerCount++;
        sticker.Transform.LocalScale *= initialScale * new Vector3(isMirrored ? -1 : 1, 1, 1);
        sticker.ResetOriginalScale();
        return sticker;
    }

    /// <summary>Wobbles the tray button to prompt the player.</summary>
    /// <param name="direction">Direction in which the wobble starts: 1 or -1.</param>
    public void Wobble(float direction) => Transform.PunchRotation(new(0, 0, 40 * direction), seconds: .65f, vibrato: 8);

    protected override void OnCreated() => this.Require<UiButton>().Clicked += HandleButtonClick;

    protected override void OnDestroyed() => this.Get<UiButton>()?.Clicked -= HandleButtonClick;
}
