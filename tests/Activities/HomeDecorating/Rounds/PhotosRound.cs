using Toybox.Toys.Stickers;

namespace Mobbi.HomeDecorating.Tests;

/// <summary>Automated playthrough of the photo wall: fills the wall with photos, and plays the sound of one of them.</summary>
sealed class PhotosRound() : AbstractStickerRound("HomeDecorating/Photos")
{
    protected override void TryExtras()
    {
        var photo = Until("a photo can be touched",
            () => All<Sticker>().Find(sticker => sticker is { IsOnSheet: true, IsTouchable: true, mirrorable: true } && CanTouch(sticker)),
            () => Drag(AnyOf(TrayStickers), Target.OnScreen(.66f, .5f)));
        var heard = ListenFor(photo.audio);
        Until("it sounds", heard, () => Tap(photo));
        Show("Listen to this one");
    }
}
