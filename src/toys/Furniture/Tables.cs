namespace Toybox.Toys.Furniture;

/// <summary>Draws tables with the right height for seated figures.</summary>
static class Tables
{
    /// <summary>Height of all tables, in units.</summary>
    public const float Height = 1.4f;
    const float TopThickness = .22f;
    const float LegInset = .32f;

    // The legs end inside the table top.
    const float LegHeight = Height - .2f;

    const float DeskDrawerX = 1.15f;
    const float PinBoardZ = .88f;

    /// <summary>Adds a rectangular table with four legs to the mesh.</summary>
    public static void DrawTable(MeshBuilder mesh, float width, float depth, Colour top, Colour legs)
    {
        mesh.Paint = legs;
        mesh.ForFourCorners(width / 2 - LegInset, depth / 2 - LegInset, (x, z) =>
            mesh.AddTaperedCylinder(new(x, 0, z), bottomRadius: .14f, topRadius: .2f, LegHeight, edgeRadius: .06f,
                segments: 14));
        mesh.AddBox(0, Height - .32f, 0, size: new(width - .6f, .22f, depth - .6f), edgeRadius: .08f);
        mesh.SetPaint(top).AddStandingBox(0, Height - TopThickness, 0, size: new(width, TopThickness, depth), edgeRadius: .1f, steps: 3);
    }

    /// <summary>Adds a round table with a single foot to the mesh.</summary>
    public static void DrawRoundTable(MeshBuilder mesh, float radius, Colour top, Colour foot)
    {
        mesh.SetPaint(foot).AddRevolved(segments: 24, edgeRadius: .09f,
            new(0, 0), new(radius * .55f, 0), new(radius * .52f, .16f), new(.2f, .34f), new(.17f, 1.15f), new(.42f, LegHeight),
            new(0, LegHeight));
        mesh.SetPaint(top).AddCylinder(new(0, Height - TopThickness, 0), radius, height: TopThickness, edgeRadius: .1f, segments: 40);
    }

    /// <summary>Adds a desk with drawers and a pin board to the mesh.</summary>
    public static void DrawDesk(MeshBuilder mesh, Colour wood, Colour drawers)
    {
        const float Width = 4;
        mesh.Paint = wood;
        mesh.AddStandingBox(-1.75f, 0, 0, size: new(.2f, Height - .1f, 1.7f), edgeRadius: .08f);
        mesh.AddStandingBox(DeskDrawerX, 0, .05f, size: new(1.4f, Height - .1f, 1.6f), edgeRadius: .09f);
        mesh.AddStandingBox(0, Height - .2f, 0, size: new(Width, .2f, 1.95f), edgeRadius: .09f);
        mesh.AddStandingBox(0, Height - .04f, PinBoardZ, size: new(Width - .1f, 1.3f, .16f), edgeRadius: .07f);
        DrawDeskDrawers(mesh, drawers);
        DrawPinnedNotes(mesh);
    }

    static void DrawDeskDrawers(MeshBuilder mesh, Colour drawers)
    {
        const float DrawerSpacing = .38f;
        for (int i = 0; i < 3; i++)
        {
            float y = .26f + i * DrawerSpacing;
            mesh.SetPaint(drawers).AddBox(DeskDrawerX, y, -.78f, size: new(1.16f, .32f, .16f), edgeRadius: .07f);
            mesh.SetPaint(Palette.Honey).AddSphere(new(DeskDrawerX, y, -.92f), radius: .09f, detail: 4);
        }
    }

    static void DrawPinnedNotes(MeshBuilder mesh)
    {
        (float X, float Y, float Roll, Colour Colour)[] notes =
            [(-1.2f, 1.98f, -6, Palette.Sky), (-.2f, 2.08f, 4, Palette.Honey), (.8f, 1.93f, -3, Palette.Blossom)];
        foreach (var (x, y, roll, colour) in notes)
            using (mesh.PushTransform(new Vector3(x, y, PinBoardZ - .1f), roll: roll))
                mesh.SetPaint(colour.Mix(Palette.Milk, .3f).WithGloss(.1f)).AddBox(new(.7f, .6f, .05f), edgeRadius: .02f, steps: 1);
    }
}
