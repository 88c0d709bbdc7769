using Toybox.Toys.Stickers;

namespace Mobbi.SchoolDays.Tests;

/// <summary>Automated playthrough of the art class: decorates a sheet with stickers, and taps a number to hear it.</summary>
sealed class ArtPlaythrough() : AbstractStickerPlaythrough("SchoolDays/Art")
{
    protected override void TryExtras()
    {
        var number = RepeatUntil("a number is in the tray", () => TrayStickers.Find(IsNumber), ScrollTray);
        var isSpoken = ListenFor(number.stickerTemplate.audio);
        RepeatUntil("it is spoken", isSpoken, () => Tap(number));
    }

    void ScrollTray() => DragAlong(PickRandom(TrayStickers), [Target.OnScreen(.2f, .92f)]);

    static bool IsNumber(StickerUIElement button)
    {
        const int LongestNumberWord = 5;
        return button.stickerTemplate.audio.Length is > 0 and <= LongestNumberWord;
    }
}
