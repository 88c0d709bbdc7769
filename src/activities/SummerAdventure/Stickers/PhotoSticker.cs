using Toybox.Toys.Stickers;

namespace Mobbi.SummerAdventure;

/// <summary>Component for the sticker with a photo of the animals that live in a landscape of the album.</summary>
sealed class PhotoSticker : Sticker;
