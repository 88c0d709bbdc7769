namespace Mobbi.Farm;

/// <summary>
/// 3D models of the door and bedding, and brick shapes used only in beds. All beds are five pegs wide. The animal lies between the two
/// outer pegs.
/// </summary>
static class BedParts
{
    // Depth of the bed's bricks from front to back.
    const float BrickDepth = 2 * Grid.PegSpacing - Grid.Gap;

    public static readonly Vector3 DoorSize = new(3 * Grid.PegSpacing, .62f, .14f);

    /// <summary>Top centre of the mattress brick, in the brick's local space.</summary>
    public static readonly Vector3 Top = new(0, Grid.LayerHeight, 0);

    /// <summary>Hinge of the bed's front door, in the local space of the mattress brick.</summary>
    public static readonly Vector3 Hinge = Top + new Vector3(-DoorSize.X / 2, 0, -Grid.PegSpacing - .1f);

    public static readonly BrickShape Mattress = new("Mattress", "o...o", 1, DrawMattress);
    public static readonly BrickShape Porch = new("Porch", "ooooo", 6, DrawPorch);
    public static readonly BrickShape Gable = CreateRoof("Gable", GetGableOutline, Symbols.CreateHeart);
    public static readonly BrickShape Dome = CreateRoof("Dome", GetDomeOutline, (mesh, radius) => Symbols.CreateStar(mesh, radius * 1.2f));

    /// <summary>3D model of the door at the front of a bed. The pivot is the hinge on the left.</summary>
    public static readonly Model Door = Model.Create(DrawDoor);

    public static readonly Model Pillow = Model.Create(DrawPillow);

    /// <summary>3D model of the quilt that covers the sleeping animal's back.</summary>
    public static readonly Model Quilt = Model.Create(DrawQuilt);

    static void DrawMattress(MeshBuilder mesh, Vector2 size) =>
        mesh.SetPaint(Paint.Tinted).AddStandingBox(new(size, BrickDepth), Grid.EdgeRadius);

    static void DrawPorch(MeshBuilder mesh, Vector2 size) =>
        mesh.SetPaint(Paint.Tinted).AddExtruded(GetArchwayOutline(mesh, size), BrickDepth, Grid.EdgeRadius);

    // Returns the outline of a bed's archway, which is slim enough for an animal to fit below it.
    static Outline GetArchwayOutline(MeshBuilder mesh, Vector2 size)
    {
        float outer = size.X / 2;
        float inner = outer - .8f * Grid.PegSpacing;
        var curve = Angle.DirectionsBetween(0, 180, steps: 10)
            .Select(direction => new Vector2(direction.X * inner, size.Y - 1 + direction.Y * .7f));
        Vector2[] outside = [new(outer, 0), new(outer, size.Y), new(-outer, size.Y), new(-outer, 0)];
        return mesh.RoundedOutline(.06f, [new(-inner, 0), .. curve.Reverse(), new(inner, 0), .. outside]);
    }

    // Creates the shape of a roof brick with a luminous symbol at its front.
    static BrickShape CreateRoof(string name, Func<MeshBuilder, Vector2, Outline> createOutline,
        Func<MeshBuilder, float, Outline> createSymbol) =>
        new(name, pegs: ".....", layers: 3, (mesh, size) =>
        {
            mesh.SetPaint(Paint.Tinted).AddExtruded(createOutline(mesh, size), BrickDepth, Grid.EdgeRadius);
            using var front = mesh.PushTransform(0, .62f, -Grid.PegSpacing);
            mesh.SetPaint(Palette.Milk.WithGlow(.6f)).AddExtruded(createSymbol(mesh, .36f), thickness: .12f, edgeRadius: .04f);
        });

    static Outline GetGableOutline(MeshBuilder mesh, Vector2 size)
    {
        const float EavesHeight = .3f;
        float right = size.X / 2;
        Vector2[] corners = [new(-right, 0), new(right, 0), new(right, EavesHeight), new(0, size.Y), new(-right, EavesHeight)];
        return mesh.RoundedOutline(.16f, corners);
    }

    static Outline GetDomeOutline(MeshBuilder mesh, Vector2 size)
    {
        var radii = size with { X = size.X / 2 };
        return mesh.RoundedOutline(.1f, [.. Angle.DirectionsBetween(0, 180, steps: 12).Select(direction => direction * radii)]);
    }

    static void DrawDoor(MeshBuilder mesh)
    {
        const int PaleCount = 6;
        mesh.Paint = Palette.Milk;
        for (int i = 0; i < PaleCount; i++)
        {
            float x = (i + .5f) * DoorSize.X / PaleCount;
            mesh.AddStandingBox(x, 0, 0, new(.2f, DoorSize.Y, .1f), edgeRadius: .05f, steps: 1);
        }

        Vector3 rail = new(DoorSize.X, .17f, DoorSize.Z + .04f);
        mesh.Paint = Paint.Tinted;
        foreach (float y in new[] { .08f, DoorSize.Y }) mesh.AddBox(DoorSize.X / 2, y, 0, rail, edgeRadius: .07f);
    }

    static void DrawPillow(MeshBuilder mesh) =>
        mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddStandingBox(0, 0, .2f, new(1.7f, .36f, 1), edgeRadius: .18f);

    static void DrawQuilt(MeshBuilder mesh)
    {
        mesh.SetPaint(Paint.Tinted.WithGloss(.1f)).AddSphere(new(0, 0, 1.25f), new Vector3(1.3f, 1.5f, 1.3f));
        mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddSphere(new(0, 0, .55f), new Vector3(1.2f, 1.15f, .35f));
    }
}
