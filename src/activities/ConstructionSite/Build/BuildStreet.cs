using Toybox.Toys.Scenery;

namespace Mobbi.ConstructionSite;

/// <summary>3D model of the ground in the house-building scene: a street with chalk drawings, and a plot for the house.</summary>
static class BuildStreet
{
    /// <summary>Z coordinate of the kerb between the pavement and the road.</summary>
    const float KerbZ = -1.5f;

    static readonly Paint road = new Colour(0x9AA4B8).WithGloss(.1f);
    static readonly Paint chalk = new Colour(0xE0E4EC).WithGloss(.1f);
    static readonly Paint concrete = new Colour(0xEFE2D2).WithGloss(.1f);
    static readonly Paint brick = Palette.Poppy.WithGloss(.1f);

    static readonly (float X, float Z)[] daisies =
        [(-3.8f, 1.9f), (-3.6f, -.6f), (-3.9f, .6f), (-1.6f, 2.1f), (.9f, 2.3f), (3.7f, 1.5f), (3.9f, .1f), (3.5f, -1.2f)];

    /// <summary>Creates the model of the ground: a road with a kerb, and a lawn with the foundation of the house.</summary>
    /// <param name="plot">Position of the house.</param>
    public static Model CreateModel(Vector3 plot) => BackdropParts.CreateModel(mesh =>
    {
        // The upper layers are drawn first, so that the covered parts of lower layers are not drawn.
        using (mesh.PushTransform(plot.X, 0, plot.Z))
        {
            DrawFoundation(mesh);
            DrawLawn(mesh);
        }
        DrawKerbAndPavement(mesh);
        mesh.DrawAt(new(-4.9f, 0, -2.7f), DrawChalkSun);
        mesh.DrawAt(new(4.5f, 0, -2.6f), DrawHopscotch);
        new Slab(road, Width: 60, Depth: 16, EdgeRadius: .02f).Draw(mesh, new(0, .05f, KerbZ - 8));
    });

    /// <summary>
    /// Adds the foundation of the house to the mesh, with a row of bricks along each edge and two paving slabs in front of the door.
    /// </summary>
    static void DrawFoundation(MeshBuilder mesh)
    {
        var lengthwiseBrick = new Slab(brick, Width: .34f, Depth: .1f, EdgeRadius: .02f);
        var crosswiseBrick = new Slab(brick, Width: .1f, Depth: .34f, EdgeRadius: .02f);
        var doorstep = new Slab(new Colour(0xF4D9B4).WithGloss(.1f), Width: 1.24f, Depth: .56f, EdgeRadius: .06f);
        foreach (int side in stackalloc[] { -1, 1 })
        {
            lengthwiseBrick.DrawRow(mesh, count: 11, spacing: new(.55f, 0, 0), centre: new(0, .12f, side * 1.3f));
            crosswiseBrick.DrawRow(mesh, count: 5, spacing: new(0, 0, .5f), centre: new(side * 2.95f, .12f, 0));
        }
        doorstep.DrawRow(mesh, count: 2, spacing: new(1.3f, 0, 0), centre: new(0, .1f, -1.88f));
        new Slab(concrete, Width: 6.4f, Depth: 3.2f, EdgeRadius: .08f).Draw(mesh, new(0, .1f, 0));
    }

    static void DrawLawn(MeshBuilder mesh)
    {
        Paint grass = new Colour(0xB0D68A).WithGloss(.1f);
        foreach (var (x, z) in daisies) mesh.DrawAt(new(x, 0, z), DrawDaisy);
        new Slab(grass, Width: 8.4f, Depth: 4.6f, EdgeRadius: .04f).Draw(mesh, new(0, .05f, .3f));
    }

    static void DrawDaisy(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey).AddCylinder(radius: .06f, height: .14f, segments: 7);
        mesh.SetPaint(Palette.Milk).AddCylinder(radius: .13f, height: .1f, segments: 7);
    }

    static void DrawKerbAndPavement(MeshBuilder mesh)
    {
        new Slab(concrete, Width: 1.96f, Depth: .36f, EdgeRadius: .08f)
            .DrawRow(mesh, count: 30, spacing: new(2, 0, 0), centre: new(0, .12f, KerbZ));
        new Slab(concrete, Width: 1.46f, Depth: .62f, EdgeRadius: .04f)
            .DrawRow(mesh, count: 40, spacing: new(1.5f, 0, 0), centre: new(0, .07f, KerbZ + .52f));
    }

    static void DrawChalkSun(MeshBuilder mesh)
    {
        const int RayCount = 9;
        var ray = new Slab(chalk, Width: .09f, Depth: .3f, EdgeRadius: .01f);
        mesh.SetPaint(chalk).AddCylinder(radius: .34f, height: .07f);
        for (int i = 0; i < RayCount; i++)
        {
            using var _ = mesh.PushTransform(0, 0, 0, yaw: i * 360f / RayCount);
            ray.Draw(mesh, new(0, .07f, .62f));
        }
    }

    /// <summary>Adds the chalk lines of a hopscotch court to the mesh, alternating between one and two squares.</summary>
    static void DrawHopscotch(MeshBuilder mesh)
    {
        const float SquareSize = .68f;
        var outline = new Slab(chalk, Width: .7f, Depth: .7f, EdgeRadius: .01f);
        var inside = new Slab(road, Width: .58f, Depth: .58f, EdgeRadius: .01f);
        for (int row = 0; row < 4; row++)
        {
            float x = row * SquareSize;
            if (row % 2 == 0) DrawSquare(x, 0);
            else mesh.ForBothSides(SquareSize / 2, z => DrawSquare(x, z));
        }

        void DrawSquare(float x, float z)
        {
            inside.Draw(mesh, new(x, .08f, z));
            outline.Draw(mesh, new(x, .07f, z));
        }
    }

    /// <summary>Flat slab with only its top visible, such as a paving stone or a chalk square.</summary>
    readonly record struct Slab(Paint Paint, float Width, float Depth, float EdgeRadius)
    {
        /// <summary>Adds the slab to the mesh.</summary>
        /// <param name="position">Centre of the slab's top.</param>
        public void Draw(MeshBuilder mesh, Vector3 position)
        {
            using var _ = mesh.PushTransform(position);
            mesh.SetPaint(Paint).AddBoxTop(Width, Depth, EdgeRadius);
        }

        public void DrawRow(MeshBuilder mesh, int count, Vector3 spacing, Vector3 centre)
        {
            for (int i = 0; i < count; i++) Draw(mesh, centre + (i - (count - 1) / 2f) * spacing);
        }
    }
}
