namespace Mobbi.HomeDecorating;

/// <summary>Background of a framed photo.</summary>
enum PhotoGround { Meadow, Sea, Night, Room, Snow }
