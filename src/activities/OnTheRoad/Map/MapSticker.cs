using Toybox.Toys.Stickers;

namespace Mobbi.OnTheRoad;

/// <summary>A sticker of the map, which has a voice of its own and wiggles as long as that is heard.</summary>
public sealed class MapSticker : Sticker;
