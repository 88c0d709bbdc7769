namespace Toybox.Toys.Scenery;

/// <summary>
/// Window in a <see cref="WallPanel"/>: an opening with a frame, through which the scenery behind the wall is visible. With a sill height
/// of 0, the window is a glazed door.
/// </summary>
/// <param name="X">X coordinate of the window's centre. Windows can be placed side by side, but not above each other.</param>
public sealed record WallWindow(float X, float Width = 5.5f, float Height = 5.5f, float SillHeight = 4.6f)
{
    /// <summary>Number of panes in the window, as columns and rows.</summary>
    public (int Columns, int Rows) Panes { get; init; } = (2, 2);

    public Colour? Curtains { get; init; }

    /// <summary>Whether the top of the window is rounded.</summary>
    public bool IsArched { get; init; }

    /// <summary>
    /// Returns sections of the wall beside the round upper end of the window. They approximate the curve with small steps, which the frame
    /// hides.
    /// </summary>
    internal IEnumerable<(Vector2 LowerLeft, Vector2 UpperRight)> GetCornerFillers()
    {
        if (!IsArched) yield break;
        // The frame covers this much of the wall on both sides of the arch.
        const float InnerMargin = .05f, OuterMargin = .25f;
        float archRadius = Width / 2;
        float innerRadius = archRadius - InnerMargin;
        float outerRadius = archRadius + OuterMargin;
        float top = SillHeight + Height;
        float innerX = GetOtherLeg(outerRadius, archRadius);
        while (innerX < archRadius)
        {
            // The lower inner corner of each filler lies on the inner circle, and its lower outer corner on the outer circle.
            float cornerHeight = GetOtherLeg(innerRadius, innerX);
            float outerX = MathF.Min(GetOtherLeg(outerRadius, cornerHeight), archRadius);
            float bottom = top - archRadius + cornerHeight;
            yield return CreateLeftFiller(innerX, outerX, bottom);
            yield return CreateRightFiller(innerX, outerX, bottom);
            innerX = outerX;
        }

        (Vector2, Vector2) CreateLeftFiller(float innerX, float outerX, float bottom) => (new(X - outerX, bottom), new(X - innerX, top));

        (Vector2, Vector2) CreateRightFiller(float innerX, float outerX, float bottom) => (new(X + innerX, bottom), new(X + outerX, top));

        // Returns the second leg of a right triangle.
        static float GetOtherLeg(float hypotenuse, float leg) => MathF.Sqrt(MathF.Max(hypotenuse * hypotenuse - leg * leg, 0));
    }

    internal void Draw(MeshBuilder mesh, Colour frame)
    {
        using var _ = mesh.PushTransform(X, SillHeight, 0);
        mesh.Paint = frame.WithGloss(.5f);
        DrawFrame(mesh);
        DrawGlazingBars(mesh);
        if (SillHeight > 0) DrawSill(mesh);
        if (Curtains is { } cloth) DrawCurtains(mesh, cloth);
    }

    void DrawFrame(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(0, 0, -.1f);
        mesh.AddExtruded(CreateRim(mesh, margin: .3f), thickness: .5f, edgeRadius: .1f, CreateRim(mesh, margin: -.1f));
    }

    // Creates the outline of the window, enlarged by a margin on all sides.
    Outline CreateRim(MeshBuilder mesh, float margin)
    {
        if (!IsArched) return Symbols.CreateRectangle(mesh, Width + 2 * margin, Height + 2 * margin, cornerRadius: .3f, -margin);
        float archRadius = Width / 2;
        Vector2 archCentre = new(0, Height - archRadius);
        var arch = Angle.DirectionsBetween(0, 180, steps: 16).Select(direction => direction * (archRadius + margin) + archCentre);
        return mesh.RoundedOutline(.05f, [new(-archRadius - margin, -margin), new(archRadius + margin, -margin), .. arch]);
    }

    // Draws the bars between the panes.
    void DrawGlazingBars(MeshBuilder mesh)
    {
        const float BarWidth = .18f;
        float halfWidth = Width / 2;
        for (int i = 1; i < Panes.Columns; i++)
        {
            float x = Width * i / Panes.Columns - halfWidth;
            float height = IsArched ? Height - halfWidth + MathF.Sqrt(halfWidth * halfWidth - x * x) : Height;
            mesh.AddStandingBox(x, 0, 0, new(BarWidth, height, .2f), edgeRadius: .05f);
        }
        for (int i = 1; i < Panes.Rows; i++)
            mesh.AddBox(0, Height * i / Panes.Rows, 0, new(Width, BarWidth, BarWidth), edgeRadius: .05f);
    }

    void DrawSill(MeshBuilder mesh) => mesh.AddStandingBox(0, -.45f, -.4f, new(Width + 1.2f, .34f, 1), edgeRadius: .12f);

    void DrawCurtains(MeshBuilder mesh, Colour cloth)
    {
        const float RodOverhang = 1.5f;
        const int FoldsPerSide = 4;
        float top = Height + .6f;
        mesh.Paint = Palette.Cocoa.Mix(Palette.Straw, .5f);
        mesh.AddTube(radius: .11f, segments: 12, new(-Width / 2 - RodOverhang, top, -.6f), new(Width / 2 + RodOverhang, top, -.6f));
        foreach (float side in (float[])[-1, 1])
            for (int fold = 0; fold < FoldsPerSide; fold++)
            {
                mesh.Paint = cloth.Mix(Palette.Milk, fold % 2 * .18f).WithGloss(.1f);
                mesh.AddTube(radius: .27f, segments: 14, GetFoldPoint(side, fold, top, spacing: .48f),
                    GetFoldPoint(side, fold, top * .62f, spacing: .38f), GetFoldPoint(side, fold, top * .26f, spacing: .17f),
                    GetFoldPoint(side, fold, -.5f, spacing: .27f));
            }
    }

    // Returns a point on a fold of the curtain. The folds are closest together where the curtain is tied back.
    Vector3 GetFoldPoint(float side, int fold, float y, float spacing) => new(side * (Width / 2 + .95f - fold * spacing), y, -.75f);
}
