using Toybox.Toys.Stickers;

namespace Mobbi.SummerAdventure;

/// <summary>Photo sticker of the animals that live in one of the album's landscapes.</summary>
sealed class PhotoSticker : Sticker;
