namespace Mobbi.OnTheRoad.Tests;

/// <summary>Puts stickers on a map, and opens the next map.</summary>
sealed class MapRound() : AbstractStickerRound("OnTheRoad/Map");
