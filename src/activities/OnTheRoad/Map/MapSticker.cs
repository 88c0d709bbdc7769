using Toybox.Toys.Stickers;

namespace Mobbi.OnTheRoad;

/// <summary>Sticker on a paper map. Plays its own sound, and wiggles until the sound ends.</summary>
public sealed class MapSticker : Sticker;
