namespace Mobbi.AirplaneAdventures;

/// <summary>Component that rotates the plane's propeller in proportion to the speed of the plane.</summary>
public sealed class PropellorSpeed : Component
{
    public ParalaxingTarget paralaxingTarget = null!;

    protected override void OnUpdate() => Transform.Rotate(z: paralaxingTarget.MovementSpeed);
}
