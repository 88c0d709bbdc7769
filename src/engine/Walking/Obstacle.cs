namespace Toybox;

/// <summary>Rectangular or round obstacle that <see cref="Walker"/>s avoid. Can move.</summary>
public sealed class Obstacle : Component
{
    const int DiscCorners = 12;

    static readonly Vector2[] square = [new(-1, -1), new(1, -1), new(1, 1), new(-1, 1)];
    static readonly Vector2[] disc = [.. Angle.Directions(DiscCorners)];

    Vector2[] outline = [];
    WalkGrid? grid;
    int lastTransformVersion;

    internal override bool ReceivesUpdates => false;

    internal static List<Obstacle> All { get; } = [];

    /// <summary>Centre of the obstacle, in local space.</summary>
    public Vector3 Centre { get; set => Change(ref field, value); }

    /// <summary>Size of the obstacle along the x and z axes, in local space.</summary>
    public Vector2 Size { get; set => Change(ref field, value); } = Vector2.One;

    /// <summary>Whether the obstacle is round instead of rectangular. Its diameter is the x component of <see cref="Size"/>.</summary>
    public bool IsRound { get; set => Change(ref field, value); }

    /// <summary>
    /// Marks the grid cells under the obstacle as blocked. Has no effect if the obstacle has not moved since the last update of the same
    /// grid.
    /// </summary>
    internal void UpdateGrid(WalkGrid grid)
    {
        if (this.grid == grid && Transform.Version == lastTransformVersion) return;
        RemoveFromGrid();
        this.grid = grid;
        UpdateOutline();
        grid.ChangeCover(outline, change: 1);
    }

    protected override void OnEnabled()
    {
        // A copied component still refers to the grid and outline of the original.
        grid = null;
        outline = [];
        All.Add(this);
    }

    protected override void OnDisabled()
    {
        RemoveFromGrid();
        All.Remove(this);
    }

    void Change<T>(ref T setting, T value)
    {
        setting = value;
        if (IsActiveAndEnabled) RemoveFromGrid();
    }

    void UpdateOutline()
    {
        var toWorld = Transform.LocalToWorld;
        lastTransformVersion = Transform.Version;
        float depth = IsRound ? Size.X : Size.Y;
        var corners = IsRound ? disc : square;
        // Reuses the array, because moving obstacles are updated in every frame.
        if (outline.Length != corners.Length) outline = new Vector2[corners.Length];
        for (int i = 0; i < corners.Length; i++)
        {
            var corner = new Vector2(corners[i].X * Size.X, corners[i].Y * depth) / 2;
            outline[i] = Vector3.Transform(Centre + corner.ToWorld(), toWorld).ToGround();
        }
    }

    void RemoveFromGrid()
    {
        grid?.ChangeCover(outline, change: -1);
        grid = null;
    }
}
