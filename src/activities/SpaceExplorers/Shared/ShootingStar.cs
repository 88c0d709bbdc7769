namespace Mobbi.SpaceExplorers;

/// <summary>Lights up anywhere, and goes out anywhere else.</summary>
public sealed class ShootingStar : Flyby
{
    protected override float SecondsPerUnit => .1f;

    protected override (Vector3 Start, Vector3 Stop) FindWay(Vector3 low, Vector3 high) => (Anywhere(low, high), Anywhere(low, high));

    static Vector3 Anywhere(Vector3 low, Vector3 high) => new(Chance.Between(low.X, high.X), Chance.Between(low.Y, high.Y), low.Z);
}
