namespace Mobbi.UnderTheSea;

/// <summary>
/// Component for the parent of the point around which the calf circles the diver. Follows the diver without rotating with her.
/// </summary>
public sealed class BabyWhaleCirclePoints : Component
{
    public Transform snapHappyDiverHip = null!;

    protected override void OnUpdate() => Transform.Position = snapHappyDiverHip.Position;
}
