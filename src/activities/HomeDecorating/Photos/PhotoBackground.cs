namespace Mobbi.HomeDecorating;

/// <summary>Background scenery of a framed photo.</summary>
enum PhotoBackground { Meadow, Sea, Night, Room, Snow }
