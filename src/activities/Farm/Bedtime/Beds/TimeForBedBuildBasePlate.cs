namespace Mobbi.Farm;

/// <summary>Base plate on which the beds are built.</summary>
public sealed class TimeForBedBuildBasePlate : FreeBuildBasePlate;
