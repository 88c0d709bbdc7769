namespace Mobbi.Farm;

/// <summary>Base plate on which the player builds the animals' beds.</summary>
public sealed class TimeForBedBuildBasePlate : FreeBuildBasePlate;
