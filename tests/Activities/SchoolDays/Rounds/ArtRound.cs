using Toybox.Toys.Stickers;

namespace Mobbi.SchoolDays.Tests;

/// <summary>Automated playthrough of the art class: decorates a sheet with stickers, and taps a number to hear it.</summary>
sealed class ArtRound() : AbstractStickerRound("SchoolDays/Art")
{
    protected override void TryExtras()
    {
        var number = Until("a number is in the tray", () => TrayStickers.Find(IsNumber), () =>
            DragAlong(AnyOf(TrayStickers), [Target.OnScreen(.2f, .92f)]));
        var spoken = ListenFor(number.stickerTemplate.audio);
        Until("it is spoken", spoken, () => Tap(number));
    }

    static bool IsNumber(StickerUIElement button) => button.stickerTemplate.audio.Length is > 0 and < 6;
}
