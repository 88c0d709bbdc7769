using Toybox.Toys.Stickers;

namespace Mobbi.SummerAdventure;

/// <summary>The photo that belongs to a landscape.</summary>
sealed class PhotoSticker : Sticker;
