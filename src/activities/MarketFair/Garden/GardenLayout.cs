namespace Mobbi.MarketFair;

/// <summary>Layout of the garden, in units.</summary>
/// <param name="BedXs">X coordinates of the raised beds.</param>
/// <param name="BedsZ">Z coordinate of the raised beds.</param>
/// <param name="LaneZ">Z coordinate of the lane that the gardeners walk along.</param>
sealed record GardenLayout(float[] BedXs, float BedsZ, float LaneZ);
