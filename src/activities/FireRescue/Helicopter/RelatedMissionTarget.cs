namespace Mobbi.FireRescue;

/// <summary>Object near a mission target. Water that hits the object also counts for the target.</summary>
public class RelatedMissionTarget : Component
{
    public HelicopterMissionTarget missionTarget = null!;
}
