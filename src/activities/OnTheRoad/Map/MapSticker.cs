using Toybox.Toys.Stickers;

namespace Mobbi.OnTheRoad;

/// <summary>Component for a sticker on a paper map. It plays its own sound, and wiggles until the sound ends.</summary>
public sealed class MapSticker : Sticker;
