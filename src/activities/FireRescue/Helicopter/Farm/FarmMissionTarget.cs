namespace Mobbi.FireRescue;

/// <summary>
/// Mission target of the vegetable patch. It is complete when all carrots have popped out of the soil (<see cref="FarmAreaController"/>).
/// </summary>
public sealed class FarmMissionTarget : HelicopterMissionTarget;
