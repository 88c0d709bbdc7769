namespace Toybox;

/// <summary>Something that walkers go around, as long as it is switched on. It may move.</summary>
public sealed class Obstacle : Component
{
    static readonly List<Obstacle> all = [];
    static readonly Vector2[] square = [new(-1, -1), new(1, -1), new(1, 1), new(-1, 1)], disc = [.. Angle.Directions(12)];

    Vector3 centre;
    Vector2 size = Vector2.One;
    bool isRound;
    Vector2[] covered = [];
    WalkGrid? grid;
    int seen;

    internal override bool Ticks => false;

    internal static List<Obstacle> All => all;

    /// <summary>Its middle, from the object's own.</summary>
    public Vector3 Centre
    {
        get => centre;
        set
        {
            centre = value;
            if (IsActiveAndEnabled) Uncover();
        }
    }

    /// <summary>Along the object's x and z.</summary>
    public Vector2 Size
    {
        get => size;
        set
        {
            size = value;
            if (IsActiveAndEnabled) Uncover();
        }
    }

    /// <summary>A disc, as wide as its size along x.</summary>
    public bool IsRound
    {
        get => isRound;
        set
        {
            isRound = value;
            if (IsActiveAndEnabled) Uncover();
        }
    }

    /// <summary>Sees to it that a grid knows where it is now.</summary>
    internal void Cover(WalkGrid grid)
    {
        if (this.grid != grid || Transform.Version != seen) CoverAnew(grid);
    }

    protected override void OnEnabled()
    {
        // A copy begins uncovered, with room of its own.
        (grid, covered) = (null, []);
        all.Add(this);
    }

    protected override void OnDisabled()
    {
        Uncover();
        all.Remove(this);
    }

    void CoverAnew(WalkGrid grid)
    {
        Uncover();
        this.grid = grid;
        var place = Transform.ToWorld;
        seen = Transform.Version;
        float depth = IsRound ? Size.X : Size.Y;
        var corners = IsRound ? disc : square;
        // It may move in every frame.
        if (covered.Length != corners.Length) covered = new Vector2[corners.Length];
        for (int i = 0; i < corners.Length; i++)
        {
            var corner = new Vector2(corners[i].X * Size.X, corners[i].Y * depth) / 2;
            covered[i] = Vector3.Transform(Centre + corner.Raise(), place).Flat();
        }
        grid.Cover(covered, 1);
    }

    void Uncover()
    {
        grid?.Cover(covered, -1);
        grid = null;
    }
}
