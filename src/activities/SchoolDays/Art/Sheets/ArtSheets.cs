using Toybox.Toys.Stickers;

namespace Mobbi.SchoolDays;

/// <summary>The three drawings of the art class, each with its own stickers.</summary>
static class ArtSheets
{
    /// <summary>Adds all drawings to a sticker game.</summary>
    public static void AddTo(StickerGame game)
    {
        WayToSchoolSheet.AddTo(game);
        SeasideSheet.AddTo(game);
        NightSheet.AddTo(game);
    }
}
