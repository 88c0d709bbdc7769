namespace Mobbi.AirplaneAdventures;

/// <summary>Spins the propeller in proportion to the plane's speed.</summary>
public sealed class PropellorSpeed : Component
{
    public ParalaxingTarget paralaxingTarget = null!;

    protected override void OnUpdate() => Transform.Rotate(z: paralaxingTarget.MovementSpeed);
}
