namespace Mobbi.AirplaneAdventures;

/// <summary>Turns as fast as the plane flies.</summary>
public sealed class PropellorSpeed : Component
{
    public ParalaxingTarget paralaxingTarget = null!;

    protected override void OnUpdate() => Transform.Rotate(z: paralaxingTarget.MovementSpeed);
}
