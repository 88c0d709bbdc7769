namespace Mobbi.TrainSetGo;

/// <summary>Stays level with something else along the rails.</summary>
public sealed class GoesAlong : Component
{
    public Transform with = null!;

    // After whom it follows.
    protected override int Order => 200;

    protected override void OnLateUpdate() => Transform.Position = Transform.Position with { X = with.Position.X };
}
