namespace Mobbi.SpaceExplorers;

/// <summary>Shooting star that flies between two random points on the screen.</summary>
public sealed class ShootingStar : Flyby
{
    protected override float SecondsPerUnit => .1f;

    protected override (Vector3 Start, Vector3 Stop) FindPath(Vector3 low, Vector3 high) =>
        (GetRandomPoint(low, high), GetRandomPoint(low, high));

    static Vector3 GetRandomPoint(Vector3 low, Vector3 high) =>
        new(GameRandom.Range(low.X, high.X), GameRandom.Range(low.Y, high.Y), low.Z);
}
