namespace Mobbi.FireRescue;

/// <summary>Water on this counts for a target beside it.</summary>
public class RelatedMissionTarget : Component
{
    public HelicopterMissionTarget missionTarget = null!;
}
