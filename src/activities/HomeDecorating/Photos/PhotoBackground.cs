namespace Mobbi.HomeDecorating;

/// <summary>Background of a framed photo.</summary>
enum PhotoBackground { Meadow, Sea, Night, Room, Snow }
