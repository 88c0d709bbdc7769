namespace Mobbi.SpaceExplorers;

/// <summary>Meteor that tumbles across the screen from one edge to another.</summary>
public sealed class MeteorWithTrail : Flyby
{
    enum Edge { Top, Bottom, Left, Right }

    const float OffscreenMargin = 2;

    /// <summary>Transform of the tumbling rock, without the trail.</summary>
    public Transform rock = null!;

    /// <summary>Rotation speed of the rock about each axis, in degrees per second.</summary>
    Vector3 degreesPerSecond;

    protected override float SecondsPerUnit => .2f;

    protected override (Vector3 Start, Vector3 Stop) FindPath(Vector3 bottomLeft, Vector3 topRight)
    {
        const float OppositeEdgeChance = .25f;
        var startEdge = GameRandom.NextValue <= .5f ? PickTopOrBottom() : PickLeftOrRight();
        var stopEdge = GameRandom.NextValue <= OppositeEdgeChance ? GetOppositeEdge(startEdge) : PickAdjacentEdge(startEdge);
        var stop = GetRandomPointBeyond(stopEdge);
        var start = GetRandomPointBeyond(startEdge);
        return (start, stop);

        Vector3 GetRandomPointBeyond(Edge edge) => edge switch
        {
            Edge.Top => new(GameRandom.Range(bottomLeft.X, topRight.X), topRight.Y + OffscreenMargin, bottomLeft.Z),
            Edge.Bottom => new(GameRandom.Range(bottomLeft.X, topRight.X), bottomLeft.Y - OffscreenMargin, bottomLeft.Z),
            Edge.Left => new(bottomLeft.X - OffscreenMargin, GameRandom.Range(bottomLeft.Y, topRight.Y), bottomLeft.Z),
            _ => new(topRight.X + OffscreenMargin, GameRandom.Range(bottomLeft.Y, topRight.Y), bottomLeft.Z),
        };
    }

    static Edge PickTopOrBottom() => GameRandom.NextValue <= .5f ? Edge.Top : Edge.Bottom;

    static Edge PickLeftOrRight() => GameRandom.NextValue <= .5f ? Edge.Left : Edge.Right;

    static Edge GetOppositeEdge(Edge edge) => edge switch
    {
        Edge.Top => Edge.Bottom,
        Edge.Bottom => Edge.Top,
        Edge.Left => Edge.Right,
        _ => Edge.Left,
    };

    static Edge PickAdjacentEdge(Edge edge) => edge is Edge.Top or Edge.Bottom ? PickLeftOrRight() : PickTopOrBottom();

    protected override void HandleStart() =>
        degreesPerSecond = new(GameRandom.Range(-90, 90f), GameRandom.Range(-90, 90f), GameRandom.Range(-90, 90f));

    protected override void HandleMove(float progress)
    {
        var angles = degreesPerSecond * Time.Delta;
        rock.Rotate(angles.X, angles.Y, angles.Z);
    }
}
