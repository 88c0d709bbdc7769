namespace Mobbi.FireRescue;

/// <summary>Object near a helicopter mission target. Water that hits it also counts towards the target's progress.</summary>
public class RelatedMissionTarget : Component
{
    public HelicopterMissionTarget missionTarget = null!;
}
