namespace Mobbi.FireRescue;

/// <summary>The target of a vegetable patch: done when all carrots have popped, not by water on itself.</summary>
public sealed class FarmMissionTarget : HelicopterMissionTarget;
