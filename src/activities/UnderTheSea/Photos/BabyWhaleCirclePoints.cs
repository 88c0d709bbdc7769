namespace Mobbi.UnderTheSea;

/// <summary>Keeps the centre of the baby whale's circle on the diver. Follows her position, but not her rotation.</summary>
public sealed class BabyWhaleCirclePoints : Component
{
    public Transform snapHappyDiverHip = null!;

    protected override void OnUpdate() => Transform.Position = snapHappyDiverHip.Position;
}
