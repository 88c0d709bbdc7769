namespace Mobbi.UnderTheSea;

/// <summary>
/// Component that moves the centre of the baby whale's circle along with the diver. It copies her position, but not her rotation.
/// </summary>
public sealed class BabyWhaleCirclePoints : Component
{
    public Transform snapHappyDiverHip = null!;

    protected override void OnUpdate() => Transform.Position = snapHappyDiverHip.Position;
}
