using Toybox.Toys.Stickers;

namespace Mobbi.SummerAdventure;

/// <summary>Component for the sticker with the photo of a landscape's animals.</summary>
sealed class PhotoSticker : Sticker;
