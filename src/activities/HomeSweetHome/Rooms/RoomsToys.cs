namespace Mobbi.HomeSweetHome;

/// <summary>3D models for the tall house, in toy units.</summary>
static class RoomsToys
{
    /// <summary>Height of a storey, in toy units.</summary>
    public const float Height = 10.8f;

    /// <summary>Half the width of a room, in toy units.</summary>
    public const float HalfWidth = 8.7f;

    const float FrontZ = -3.4f;
    const float BackZ = 4.4f;

    const float Depth = BackZ - FrontZ;
    const float CentreZ = (BackZ + FrontZ) / 2;

    static readonly Colour brick = new(0xD9694F);
    static readonly Colour plaster = new(0xFFF1DC);

    /// <summary>Creates the 3D model of a storey's floor and side walls.</summary>
    public static Model CreateStorey(Colour wall) => Model.Create(mesh =>
    {
        DrawFloorSlab(mesh, 2 * HalfWidth + 1);
        mesh.SetPaint(wall.Mix(Palette.Milk, .25f).WithGloss(.2f));
        mesh.ForBothSides(HalfWidth + .25f, x => mesh.AddStandingBox(x, -.7f, CentreZ, new(.6f, Height, Depth), edgeRadius: .12f));
    });

    /// <summary>3D model of the terrace floor, with a low wall and a hedge.</summary>
    public static readonly Model TerraceFloor = Model.Create(static mesh =>
    {
        DrawFloorSlab(mesh, 2 * HalfWidth + 1);
        DrawHedge(mesh);
        mesh.SetPaint(Palette.Milk.WithGloss(.4f));
        mesh.AddStandingBox(0, 0, BackZ - 1.2f, new(2 * HalfWidth + .6f, .5f, .5f), edgeRadius: .1f);
    });

    /// <summary>3D model of the tiled roof, with a chimney.</summary>
    public static readonly Model Roof = Model.Create(static mesh =>
    {
        DrawFloorSlab(mesh, 2 * HalfWidth + 1.4f);
        DrawTiledSlope(mesh);
        DrawChimney(mesh);
    });

    /// <summary>3D model of a potted tomato plant on a stake, without tomatoes.</summary>
    public static readonly Model TomatoPlant = Model.Create(static mesh =>
    {
        mesh.SetPaint(GardenBeds.Terracotta.WithGloss(.2f));
        mesh.AddRevolved(segments: 24, edgeRadius: .06f, new(0, 0), new(.6f, 0), new(.8f, 1), new(.88f, 1), new(.88f, 1.2f), new(0, 1.2f));
        mesh.SetPaint(Palette.Straw);
        mesh.AddTube(radius: .09f, segments: 8, new(0, 1, 0), new(0, 5.2f, 0));
        DrawTomatoLeaves(mesh);
    });

    static void DrawFloorSlab(MeshBuilder mesh, float width)
    {
        mesh.SetPaint(plaster.WithGloss(.2f));
        mesh.AddStandingBox(0, -.7f, CentreZ, new(width, .68f, Depth), edgeRadius: .1f);
    }

    static void DrawHedge(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Leaf.Mix(Palette.Milk, .12f).WithGloss(.1f));
        for (int i = 0; i < 9; i++) mesh.AddSphere(new((i - 4) * 1.95f, 1.1f, BackZ - .3f), new Vector3(1.25f, 1.25f, .8f), detail: 7);
    }

    static void DrawTiledSlope(MeshBuilder mesh)
    {
        const float Slant = 5.2f;
        const float Top = 5.3f;
        const float RowSpacing = .9f;
        using var _ = mesh.PushTransform(new Vector3(0, 0, 2.3f), pitch: 18);
        mesh.SetPaint(brick.Mix(Palette.Cocoa, .35f));
        var outline = mesh.RoundedOutline(
            .2f, new(-HalfWidth, 0), new(HalfWidth, 0), new(HalfWidth - Slant, Top), new(Slant - HalfWidth, Top));
        mesh.AddExtruded(outline, thickness: .3f, edgeRadius: .1f);
        for (int row = 0; row < 6; row++)
        {
            var colour = row % 2 == 0 ? brick : brick.Mix(Palette.Milk, .14f);
            mesh.SetPaint(colour.WithGloss(.25f));
            float width = 2 * (HalfWidth - Slant * row * RowSpacing / Top);
            DrawTileRow(mesh, width, .5f + row * RowSpacing);
        }
    }

    static void DrawTileRow(MeshBuilder mesh, float width, float y)
    {
        int count = (int)MathF.Round(width / 1.35f);
        for (int i = 0; i < count; i++)
        {
            float x = (i - (count - 1) / 2f) * width / count;
            using var _ = mesh.PushTransform(new Vector3(x, y, -.28f), pitch: -7);
            mesh.AddBox(new Vector3(width / count - .06f, 1.12f, .26f), edgeRadius: .13f);
        }
    }

    static void DrawChimney(MeshBuilder mesh)
    {
        const float X = 4.6f;
        const float Z = 2.6f;
        mesh.SetPaint(brick.Mix(Palette.Cocoa, .2f));
        mesh.AddStandingBox(X, 1, Z, new(1.7f, 5.4f, 1.4f), edgeRadius: .12f);
        mesh.SetPaint(plaster);
        mesh.AddStandingBox(X, 6.3f, Z, new(2.1f, .5f, 1.8f), edgeRadius: .12f);
    }

    static void DrawTomatoLeaves(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Leaf);
        for (int i = 0; i < 7; i++)
        {
            float x = i % 2 == 0 ? -.42f : .42f;
            mesh.AddSphere(new(x, 1.5f + i * .55f, .1f), new Vector3(.5f, .16f, .26f), detail: 4);
        }
    }
}
