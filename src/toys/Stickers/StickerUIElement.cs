using Mobbi;

namespace Toybox.Toys.Stickers;

/// <summary>
/// A button of the tray. Pulled, it hands out a sticker under the finger; tapped, it drops one in the middle of the picture.
/// </summary>
public class StickerUIElement : Component, IDragSource
{
    /// <summary>A sleeping sticker, copied for each one that is handed out.</summary>
    public Sticker stickerTemplate = null!;

    /// <summary>How much larger than the template its stickers are.</summary>
    public float scaleUpMeasure = 1;

    int stickerCount;

    public StickerGame Game { get; set; } = null!;

    public void DragOut(PointerEvent pointer)
    {
        var sticker = CreateNewSticker(Game.stickerDragContainer);
        if (sticker.Transform.Parent!.Object.Require<UiRect>().ToLocal(pointer.Position) is { } point)
            sticker.Transform.LocalPosition = new(point, 0);
        Pointers.Transfer(pointer, sticker.Object);
    }

    /// <summary>Wired to the click of the button.</summary>
    public virtual void HandleButtonClick()
    {
        if (Game.stickerContainer.ToLocal(Screen.Size / 2) is not { } centre) return;
        var sticker = CreateNewSticker(Game.stickerContainer);
        sticker.Transform.LocalPosition = new(centre, 0);
        sticker.HandlePlacement();
    }

    /// <summary>Every second one faces the other way.</summary>
    public Sticker CreateNewSticker(UiRect parent)
    {
        var sticker = stickerTemplate.Object.Copy(parent.Transform, isActive: true).Require<Sticker>();
        sticker.Game = Game;
        Game.AddSticker(sticker);
        bool isMirrored = stickerCount++ % 2 == 1 && sticker.mirrorable;
        sticker.Transform.LocalScale *= scaleUpMeasure * new Vector3(isMirrored ? -1 : 1, 1, 1);
        sticker.ResetOriginalScale();
        return sticker;
    }

    /// <summary>Wobbles to be noticed.</summary>
    /// <param name="direction">1 or -1.</param>
    public void Signal(float direction) => Transform.PunchRotation(new(0, 0, 40 * direction), .65f, 8);

    protected override void OnCreated() => this.Require<UiButton>().Clicked += HandleButtonClick;

    protected override void OnDestroyed() => this.Get<UiButton>()?.Clicked -= HandleButtonClick;
}
