namespace Mobbi.Farm;

/// <summary>The base plate that every bed is built on.</summary>
public sealed class TimeForBedBuildBasePlate : FreeBuildBasePlate;
