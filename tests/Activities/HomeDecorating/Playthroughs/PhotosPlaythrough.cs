using Toybox.Toys.Stickers;

namespace Mobbi.HomeDecorating.Tests;

/// <summary>Automated playthrough of the photo wall: fills the wall with photos, and plays the sound of one of them.</summary>
sealed class PhotosPlaythrough() : AbstractStickerPlaythrough("HomeDecorating/Photos")
{
    protected override void TryExtras()
    {
        var photo = RepeatUntil("a photo can be touched", () => FindAll<Sticker>()
            .Find(sticker => sticker is { IsOnSheet: true, IsTouchable: true, mirrorable: true } && CanTouch(sticker)),
            () => Drag(PickRandom(TrayStickers), Target.OnScreen(.66f, .5f)));
        var heard = ListenFor(photo.audio);
        RepeatUntil("it sounds", heard, () => Tap(photo));
        TakeScreenshot("Listen to this one");
    }
}
