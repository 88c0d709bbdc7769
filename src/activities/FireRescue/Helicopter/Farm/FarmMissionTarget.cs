namespace Mobbi.FireRescue;

/// <summary>
/// Mission target for the vegetable patch, complete once all carrots have popped out of the soil. See also
/// <see cref="FarmAreaController"/>.
/// </summary>
public sealed class FarmMissionTarget : HelicopterMissionTarget;
