namespace Mobbi.UnderTheSea;

/// <summary>
/// Component that keeps the point around which the baby whale circles near the diver. It follows her position, but not her rotation.
/// </summary>
public sealed class BabyWhaleCirclePoints : Component
{
    public Transform snapHappyDiverHip = null!;

    protected override void OnUpdate() => Transform.Position = snapHappyDiverHip.Position;
}
