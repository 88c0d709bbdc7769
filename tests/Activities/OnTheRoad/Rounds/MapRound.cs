namespace Mobbi.OnTheRoad.Tests;

/// <summary>Puts stickers on a map, and takes out the next one.</summary>
sealed class MapRound() : AbstractStickerRound("OnTheRoad/Map");
