namespace Mobbi.Farm;

/// <summary>The plate on which every bed is built.</summary>
public sealed class TimeForBedBuildBasePlate : FreeBuildBasePlate;
