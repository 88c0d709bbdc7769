namespace Mobbi.MarketFair;

/// <summary>Places in the garden, in units.</summary>
/// <param name="BedXs">X coordinates of the raised beds.</param>
/// <param name="BedsZ">Z coordinate of the raised beds.</param>
/// <param name="LaneZ">Z coordinate at which the gardeners walk.</param>
sealed record GardenLayout(float[] BedXs, float BedsZ, float LaneZ);
