namespace Mobbi.OnTheRoad.Tests;

/// <summary>Automated playthrough of the map: places stickers on a map, and opens the next map.</summary>
sealed class MapPlaythrough() : AbstractStickerPlaythrough("OnTheRoad/Map");
