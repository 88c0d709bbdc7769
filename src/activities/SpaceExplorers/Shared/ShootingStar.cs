namespace Mobbi.SpaceExplorers;

/// <summary>Shooting star that flies between two random points on the screen.</summary>
public sealed class ShootingStar : Flyby
{
    /// <summary>Fraction of its path on which the star grows at the start, and shrinks at the end.</summary>
    const float FadeFraction = .1f;

    protected override float SecondsPerUnit => .1f;

    protected override (Vector3 Start, Vector3 Stop) FindPath(Vector3 low, Vector3 high) =>
        (GetRandomPoint(low, high), GetRandomPoint(low, high));

    protected override void HandleMove(float progress)
    {
        float nearestEnd = MathF.Min(progress, 1 - progress);
        nestedTransform.LocalScale = new(MathF.Min(nearestEnd / FadeFraction, 1));
    }

    static Vector3 GetRandomPoint(Vector3 low, Vector3 high) =>
        new(GameRandom.Range(low.X, high.X), GameRandom.Range(low.Y, high.Y), low.Z);
}
