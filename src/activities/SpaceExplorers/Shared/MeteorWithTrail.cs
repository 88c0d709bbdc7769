namespace Mobbi.SpaceExplorers;

/// <summary>Tumbles across the picture, from beyond one edge to beyond another.</summary>
public sealed class MeteorWithTrail : Flyby
{
    const float OffscreenMargin = 2;

    /// <summary>What tumbles; its tail does not.</summary>
    public Transform rock = null!;

    /// <summary>Degrees a second.</summary>
    Vector3 rotation;

    protected override float SecondsPerUnit => .2f;

    protected override (Vector3 Start, Vector3 Stop) FindPath(Vector3 low, Vector3 high)
    {
        bool isUpright = Chance.Value <= .5f;
        bool isFirst = Chance.Value <= .5f;
        // A quarter of them cross straight, the others leave at one of the sides.
        bool isStraight = Chance.Value <= .25f;
        var stop = isStraight ? Edge(isUpright, !isFirst) : Edge(!isUpright, Chance.Value <= .5f);
        return (Edge(isUpright, isFirst), stop);

        Vector3 Edge(bool upright, bool first) => upright
            ? new(Chance.Range(low.X, high.X), first ? high.Y + OffscreenMargin : low.Y - OffscreenMargin, low.Z)
            : new(first ? low.X - OffscreenMargin : high.X + OffscreenMargin, Chance.Range(low.Y, high.Y), low.Z);
    }

    protected override void HandleStart() =>
        rotation = new(Chance.Range(-90, 90f), Chance.Range(-90, 90f), Chance.Range(-90, 90f));

    protected override void HandleMove()
    {
        var angles = rotation * Time.Delta;
        rock.Rotate(angles.X, angles.Y, angles.Z);
    }
}
