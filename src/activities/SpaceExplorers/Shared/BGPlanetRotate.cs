namespace Mobbi.SpaceExplorers;

/// <summary>A world in the distance that turns.</summary>
public sealed class BGPlanetRotate : Component
{
    /// <summary>Degrees a second.</summary>
    public float speed = 5;

    protected override void OnUpdate() => Transform.Rotate(z: speed * Time.Delta);
}
