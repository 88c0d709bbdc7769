namespace Mobbi.UnderTheSea;

/// <summary>Stays on the diver's hip, so that the points under it go wherever she swims but do not turn with her.</summary>
public sealed class BabyWhaleCirclePoints : Component
{
    public Transform snapHappyDiverHip = null!;

    protected override void OnUpdate() => Transform.Position = snapHappyDiverHip.Position;
}
