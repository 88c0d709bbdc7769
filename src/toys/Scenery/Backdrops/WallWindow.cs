namespace Toybox.Toys.Scenery;

/// <summary>
/// Window in a <see cref="WallPanel"/>: a framed opening that shows the scenery behind the wall. With a sill height of 0, it is a glazed
/// door.
/// </summary>
/// <param name="X">X coordinate of the window's centre. Windows can be placed side by side, but not above each other.</param>
public sealed record WallWindow(float X, float Width = 5.5f, float Height = 5.5f, float SillHeight = 4.6f)
{
    /// <summary>Number of window panes, as columns and rows.</summary>
    public (int Columns, int Rows) Panes { get; init; } = (2, 2);

    public Colour? Curtains { get; init; }

    /// <summary>Whether the window has an arched top.</summary>
    public bool IsArched { get; init; }

    internal float Left => X - Width / 2;

    internal float Right => X + Width / 2;

    internal float Top => SillHeight + Height;

    /// <summary>Height above the sill where the arch of the window begins, in units.</summary>
    float ArchStart => Height - Width / 2;

    /// <summary>Returns the wall areas below and above the window, and beside its arch if it has one.</summary>
    internal IEnumerable<WallArea> GetSurroundings(float wallHeight)
    {
        yield return new(Left, 0, Right, SillHeight);
        yield return new(Left, Top, Right, wallHeight);
        if (!IsArched) yield break;
        foreach (var (innerX, outerX, bottom) in GetStepsBesideArch())
        {
            yield return new(X - outerX, bottom, X - innerX, Top);
            yield return new(X + innerX, bottom, X + outerX, Top);
        }
    }

    /// <summary>
    /// Approximates the wall area beside the window's arch with narrow rectangles. The frame hides their stepped edge. X coordinates are
    /// distances from the centre of the window.
    /// </summary>
    IEnumerable<(float InnerX, float OuterX, float Bottom)> GetStepsBesideArch()
    {
        // Distances from the edge of the arch to the inner and the outer edge of the frame, in units.
        const float InnerMargin = .05f, OuterMargin = .25f;
        float archRadius = Width / 2;
        float innerRadius = archRadius - InnerMargin;
        float outerRadius = archRadius + OuterMargin;
        float innerX = GetOtherLeg(outerRadius, archRadius);
        while (innerX < archRadius)
        {
            // The lower inner corner of each rectangle is on the inner circle, and the lower outer corner is on the outer circle.
            float cornerHeight = GetOtherLeg(innerRadius, innerX);
            float outerX = MathF.Min(GetOtherLeg(outerRadius, cornerHeight), archRadius);
            yield return (innerX, outerX, Top - archRadius + cornerHeight);
            innerX = outerX;
        }

        // Returns the second leg of a right triangle.
        static float GetOtherLeg(float hypotenuse, float leg) => MathF.Sqrt(MathF.Max(hypotenuse * hypotenuse - leg * leg, 0));
    }

    internal void Draw(MeshBuilder mesh, Colour frame)
    {
        using var _ = mesh.PushTransform(X, SillHeight, 0);
        mesh.Paint = frame.WithGloss(.5f);
        mesh.AddExtruded(new(0, 0, -.1f), CreateOutline(mesh, margin: .3f), thickness: .5f, edgeRadius: .1f,
            CreateOutline(mesh, margin: -.1f));
        DrawGlazingBars(mesh);
        if (SillHeight > 0) mesh.AddStandingBox(0, -.45f, -.4f, size: new(Width + 1.2f, .34f, 1), edgeRadius: .12f);
        if (Curtains is { } cloth) new WindowCurtains(Width, Height, cloth).Draw(mesh);
    }

    // Creates the outline of the window, enlarged by a margin on all sides.
    Outline CreateOutline(MeshBuilder mesh, float margin) => IsArched
        ? mesh.CreateArchway(Width / 2 + margin, ArchStart, archSteps: 16, bottom: -margin)
        : Symbols.CreateRectangle(mesh, Width + 2 * margin, Height + 2 * margin, cornerRadius: .3f, -margin);

    // Draws the glazing bars between the panes of the window.
    void DrawGlazingBars(MeshBuilder mesh)
    {
        const float BarWidth = .18f;
        float halfWidth = Width / 2;
        for (int i = 1; i < Panes.Columns; i++)
        {
            float x = Width * i / Panes.Columns - halfWidth;
            float height = IsArched ? ArchStart + MathF.Sqrt(halfWidth * halfWidth - x * x) : Height;
            mesh.AddStandingBox(x, 0, 0, size: new(BarWidth, height, .2f), edgeRadius: .05f);
        }
        for (int i = 1; i < Panes.Rows; i++)
            mesh.AddBox(0, Height * i / Panes.Rows, 0, size: new(Width, BarWidth, BarWidth), edgeRadius: .05f);
    }
}
