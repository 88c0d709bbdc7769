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
    /// Sections of the wall beside the round upper end of the window. They approximate the curve with small steps, which the frame hides.
    /// </summary>
    internal IEnumerable<(Vector2 LowerLeft, Vector2 UpperRight)> CornerFillers
    {
        get
        {
            if (!IsArched) yield break;
            const float Inside = .05f, Outside = .25f;
            float half = Width / 2;
            float top = SillHeight + Height;
            float inner = half - Inside;
            float outer = half + Outside;
            float x = GetOtherLeg(outer, half);
            while (x < half)
            {
                // The lower inner corner of each filler lies on the inner arch, and its lower outer corner on the outer arch.
                float archHeight = GetOtherLeg(inner, x);
                float nextX = MathF.Min(GetOtherLeg(outer, archHeight), half);
                float bottom = top - half + archHeight;
                yield return (new(X - nextX, bottom), new(X - x, top));
                yield return (new(X + x, bottom), new(X + nextX, top));
                x = nextX;
            }

            // Returns the second leg of a right triangle.
            static float GetOtherLeg(float hypotenuse, float leg) => MathF.Sqrt(MathF.Max(hypotenuse * hypotenuse - leg * leg, 0));
        }
    }

    internal void Draw(MeshBuilder mesh, Colour frame)
    {
        using var _ = mesh.PushTransform(X, SillHeight, 0);
        float half = Width / 2;
        Outline Rim(float margin)
        {
            if (!IsArched) return Symbols.CreateRectangle(mesh, Width + 2 * margin, Height + 2 * margin, cornerRadius: .3f, -margin);
            var arch = Angle.DirectionsBetween(0, 180, steps: 16)
                .Select(direction => direction * (half + margin) + new Vector2(0, Height - half));
            return mesh.RoundedOutline(.05f, [new(-half - margin, -margin), new(half + margin, -margin), .. arch]);
        }
        mesh.Paint = frame.WithGloss(.5f);
        using (mesh.PushTransform(0, 0, -.1f)) mesh.AddExtruded(Rim(.3f), thickness: .5f, edgeRadius: .1f, Rim(-.1f));
        for (int i = 1; i < Panes.Columns; i++)
        {
            float x = Width * i / Panes.Columns - half;
            float height = IsArched ? Height - half + MathF.Sqrt(half * half - x * x) : Height;
            mesh.AddStandingBox(x, 0, 0, new(.18f, height, .2f), edgeRadius: .05f);
        }
        for (int i = 1; i < Panes.Rows; i++) mesh.AddBox(0, Height * i / Panes.Rows, 0, new(Width, .18f, .18f), edgeRadius: .05f);
        if (SillHeight > 0) mesh.AddStandingBox(0, -.45f, -.4f, new(Width + 1.2f, .34f, 1), edgeRadius: .12f);
        if (Curtains is { } cloth) DrawCurtains(mesh, cloth);
    }

    void DrawCurtains(MeshBuilder mesh, Colour cloth)
    {
        float top = Height + .6f;
        mesh.Paint = Palette.Cocoa.Mix(Palette.Straw, .5f);
        mesh.AddTube(radius: .11f, segments: 12, new(-Width / 2 - 1.5f, top, -.6f), new(Width / 2 + 1.5f, top, -.6f));
        foreach (float side in (float[])[-1, 1])
            for (int fold = 0; fold < 4; fold++)
            {
                Vector3 At(float y, float spread) => new(side * (Width / 2 + .95f - fold * spread), y, -.75f);
                mesh.Paint = cloth.Mix(Palette.Milk, fold % 2 * .18f).WithGloss(.1f);
                mesh.AddTube(radius: .27f, segments: 14, At(top, .48f), At(top * .62f, .38f), At(top * .26f, .17f), At(-.5f, .27f));
            }
    }
}
