using Toybox.Toys.Stickers;

namespace Mobbi.SummerAdventure;

/// <summary>The sticker with the photo of a landscape's animals.</summary>
sealed class PhotoSticker : Sticker;
