namespace Mobbi.HomeDecorating;

/// <summary>Places at which the photos were taken.</summary>
enum PhotoGround { Meadow, Sea, Night, Room, Snow }
