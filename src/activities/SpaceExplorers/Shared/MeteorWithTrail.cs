namespace Mobbi.SpaceExplorers;

/// <summary>Component for a meteor that tumbles across the screen, from one edge to another.</summary>
public sealed class MeteorWithTrail : Flyby
{
    const float OffscreenMargin = 2;

    /// <summary>Rotating rock of the meteor, without the trail.</summary>
    public Transform rock = null!;

    /// <summary>Rotation speed of the meteor about each axis, in degrees per second.</summary>
    Vector3 rotation;

    protected override float SecondsPerUnit => .2f;

    protected override (Vector3 Start, Vector3 Stop) FindPath(Vector3 low, Vector3 high)
    {
        // Whether the meteor starts beyond the top or bottom edge, instead of the left or right edge.
        bool startsVertically = GameRandom.NextValue <= .5f;
        bool startsAtTopOrLeft = GameRandom.NextValue <= .5f;
        // Whether the meteor leaves the screen at the opposite edge instead of an adjacent edge.
        bool crossesToOppositeEdge = GameRandom.NextValue <= .25f;
        var stop = crossesToOppositeEdge
            ? RandomPointBeyondEdge(startsVertically, !startsAtTopOrLeft)
            : RandomPointBeyondEdge(!startsVertically, GameRandom.NextValue <= .5f);
        return (RandomPointBeyondEdge(startsVertically, startsAtTopOrLeft), stop);

        Vector3 RandomPointBeyondEdge(bool isVertical, bool isTopOrLeft)
        {
            if (isVertical)
            {
                float x = GameRandom.Range(low.X, high.X);
                return new(x, isTopOrLeft ? high.Y + OffscreenMargin : low.Y - OffscreenMargin, low.Z);
            }
            float y = GameRandom.Range(low.Y, high.Y);
            return new(isTopOrLeft ? low.X - OffscreenMargin : high.X + OffscreenMargin, y, low.Z);
        }
    }

    protected override void HandleStart() =>
        rotation = new(GameRandom.Range(-90, 90f), GameRandom.Range(-90, 90f), GameRandom.Range(-90, 90f));

    protected override void HandleMove()
    {
        var angles = rotation * Time.Delta;
        rock.Rotate(angles.X, angles.Y, angles.Z);
    }
}
