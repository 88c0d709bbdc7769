namespace Mobbi.FireRescue;

/// <summary>
/// Mission target of the vegetable patch. <see cref="FarmAreaController"/> completes it when all carrots have popped out.
/// </summary>
public sealed class FarmMissionTarget : HelicopterMissionTarget;
