namespace Mobbi.FireRescue;

/// <summary>
/// Component for an object near the target of a helicopter mission. Water that hits the object also counts for the target.
/// </summary>
public class RelatedMissionTarget : Component
{
    public HelicopterMissionTarget missionTarget = null!;
}
