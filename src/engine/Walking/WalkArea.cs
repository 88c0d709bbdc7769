namespace Toybox;

/// <summary>
/// The flat ground on which the walkers of a scene find their way, at the height of its object. It knows its outline, its obstacles and who
/// else is about.
/// </summary>
public sealed class WalkArea : Component
{
    /// <summary>Squares that all searches together may look at in a frame.</summary>
    const int SearchBudget = 2500;

    static readonly List<WalkArea> all = [];

    readonly Queue<Walker> asking = [];
    Vector2[] outline = [new(-10, -10), new(10, -10), new(10, 10), new(-10, 10)];
    float margin = .4f, fineness = .25f;
    PathFinder? finder;

    /// <summary>Corners in x and z, from the object's own place.</summary>
    public Vector2[] Outline
    {
        get => outline;
        set => (outline, finder) = (value, null);
    }

    /// <summary>How far from edges and obstacles walkers keep their middle.</summary>
    public float Margin
    {
        get => margin;
        set => (margin, finder) = (value, null);
    }

    /// <summary>The edge of the squares in which it thinks. Narrower gaps may be missed.</summary>
    public float CellSize
    {
        get => fineness;
        set => (fineness, finder) = (value, null);
    }

    /// <summary>All that stand or walk on it.</summary>
    internal List<Walker> Walkers { get; } = [];

    /// <summary>The squares as they were when the frame began.</summary>
    internal WalkGrid Grid => Finder.Grid;

    internal float Height => Transform.Position.Y;

    // Once play has said who goes where, and before they walk.
    protected override int Order => Walker.Turn - 1;

    PathFinder Finder => finder ??= new(new(Array.ConvertAll(outline, corner => corner + Transform.Position.Flat()), fineness, margin));

    /// <summary>The area of a scene. Walkers in a scene without one use whatever there is in their world.</summary>
    public static WalkArea? Of(Scene scene)
    {
        foreach (var area in all)
            if (area.Object.Scene == scene) return area;
        foreach (var area in all)
            if (area.Object.Scene.SharesWorldWith(scene)) return area;
        return null;
    }

    /// <summary>Whether one can stand there.</summary>
    public bool IsFree(Vector3 place) => Now.IsFree(place.Flat());

    /// <summary>Whether one can walk straight from here to there.</summary>
    public bool IsClear(Vector3 from, Vector3 to) => Now.IsClear(from.Flat(), to.Flat());

    /// <summary>The place itself if one can stand there, or the nearest point where one can; none if that is too far.</summary>
    public Vector3? Nearest(Vector3 place, float within = float.PositiveInfinity) => Now.Nearest(place.Flat(), within)?.Raise(Height);

    /// <summary>Somebody wants to know the way. He is told in this frame, or soon if many ask at once.</summary>
    internal void Ask(Walker walker) => asking.Enqueue(walker);

    protected override void OnEnabled()
    {
        // It may have been moved, or be a copy.
        finder = null;
        all.Add(this);
    }

    protected override void OnDisabled() => all.Remove(this);

    protected override void OnUpdate()
    {
        var now = Now;
        int budget = SearchBudget;
        while (budget > 0 && asking.TryPeek(out var walker))
        {
            if (walker.IsActiveAndEnabled && walker.IsPathPending && !Finder.Solve(walker, ref budget)) return;
            asking.Dequeue();
            walker.HasAsked = false;
        }
    }

    WalkGrid Now
    {
        get
        {
            var grid = Finder.Grid;
            foreach (var obstacle in Obstacle.All)
                if (Of(obstacle.Object.Scene) == this) obstacle.Cover(grid);
            return grid;
        }
    }
}
