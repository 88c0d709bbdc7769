namespace Mobbi.FireRescue;

/// <summary>An object near a mission target. Water that hits the object counts for the target.</summary>
public class RelatedMissionTarget : Component
{
    public HelicopterMissionTarget missionTarget = null!;
}
