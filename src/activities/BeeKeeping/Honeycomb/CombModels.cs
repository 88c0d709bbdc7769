namespace Mobbi.BeeKeeping;

/// <summary>3D models of honeycombs and honey, and for the pictures on the cards.</summary>
static class CombModels
{
    /// <summary>Distance from the centre of a honeycomb cell to its corners, in toy units.</summary>
    public const float CellRadius = 1.9f;

    static readonly Colour darkWax = new(0x9A4E12);
    static readonly Colour wax = new(0xF2A52A);
    static readonly Colour darkHoney = new(0x5A1E08);
    static readonly Colour[] honeyColours = [new(0xC4640A), new(0xB0520A), new(0xD67812), new(0xA64808), new(0xCC6E10)];

    /// <summary>3D model of a piece of honeycomb with seven cells, for a card's picture.</summary>
    public static readonly Model CombPiece = Model.Create(static mesh =>
    {
        const float CellDistance = 1.73f;
        DrawSmallCell(mesh, default);
        foreach (var direction in Angle.Directions(6)) DrawSmallCell(mesh, direction * CellDistance);
    });

    public static readonly Model RainCloud = Model.Create(static mesh =>
    {
        (float X, float Y)[] drops = [(-1.1f, .25f), (-.35f, -.25f), (.4f, .3f), (1.1f, -.15f)];
        mesh.SetPaint(new Colour(0x9DB4D8).WithGloss(.3f));
        mesh.AddMetaballs([new(0, 1.9f, 0, 1), new(-1.1f, 1.6f, 0, .75f), new(1.1f, 1.6f, 0, .8f)], blendDistance: .15f, detail: 10);
        mesh.SetPaint(Palette.Ocean.Mix(Palette.Sky, .4f).WithGloss(.7f));
        foreach (var (x, y) in drops) DrawRaindrop(mesh, x, y);
    });

    /// <summary>
    /// Creates a 3D model of a wall of honeycomb cells filled with glowing honey. Cells near the centre are brighter, because the sun is
    /// behind the hive.
    /// </summary>
    /// <param name="cells">Centres of the cells, in toy units.</param>
    public static Toy CreateComb(IReadOnlyList<Vector2> cells) => new()
    {
        Name = "Comb",
        Model = Model.Create(mesh =>
        {
            foreach (var (i, position) in cells.Index())
            {
                int colourIndex = (i * 7 + i / 5) % honeyColours.Length;
                using var _ = mesh.PushTransform(new Vector3(position, 0));
                DrawCellWalls(mesh);
                DrawCellHoney(mesh, honeyColours[colourIndex], GetDarkness(position));
            }
        }),
        CollisionShapes = [],
    };

    static void DrawCellWalls(MeshBuilder mesh)
    {
        mesh.SetPaint(wax.WithGloss(.5f));
        mesh.AddExtruded(CreateHexagon(mesh, CellRadius * 1.03f), thickness: .3f, edgeRadius: .1f, CreateHexagon(mesh, CellRadius * .84f));
        mesh.SetPaint(darkWax.WithGloss(.3f));
        using (mesh.PushTransform(0, 0, .6f))
            mesh.AddExtruded(CreateHexagon(mesh, CellRadius), thickness: 1, edgeRadius: 0, CreateHexagon(mesh, CellRadius * .88f));
    }

    /// <summary>Adds the geometry of the honey in a cell: three hexagons that get smaller and brighter towards the viewer.</summary>
    static void DrawCellHoney(MeshBuilder mesh, Colour honey, float darkness)
    {
        const int LayerCount = 3;
        var colour = honey.Mix(darkHoney, .75f * darkness);
        float brightening = .22f - .14f * darkness;
        for (int layer = 0; layer < LayerCount; layer++)
        {
            using var _ = mesh.PushTransform(0, 0, 1.15f - layer * .03f);
            mesh.SetPaint(colour.Mix(Palette.Honey, layer * brightening).Unlit());
            mesh.AddExtruded(CreateHexagon(mesh, CellRadius * (.95f - layer * .22f)), thickness: .1f, edgeRadius: 0);
        }
    }

    /// <summary>Returns how much to darken the honey in a cell, from 0 at the centre of the comb to 1 at its edge.</summary>
    static float GetDarkness(Vector2 cell)
    {
        Vector2 combRadii = new(15, 10);
        return MathF.Min((cell / combRadii).LengthSquared(), 1);
    }

    /// <summary>Creates a 3D model of a drip of honey that hangs from the top edge of the screen.</summary>
    public static Toy CreateDrip(float length) => new()
    {
        Name = "Honey",
        Model = Model.Create(mesh => DrawDrip(mesh, length)),
        CollisionShapes = [CollisionShape.Box(new(1, length + 1, 1), new(0, -length / 2, 0))],
    };

    static void DrawDrip(MeshBuilder mesh, float length)
    {
        mesh.SetPaint(new Colour(0xFFC22E).Unlit());
        mesh.AddTube(9, t => .46f - .2f * t, new(0, 4, 0), new(0, -length * .5f, 0), new(0, -length, 0));
        mesh.AddSphere(new(0, -length - .1f, 0), new Vector3(.42f, .54f, .42f), detail: 8);
        // Highlight on the drop.
        mesh.SetPaint(Palette.Milk.WithGloss(.8f));
        mesh.AddSphere(new(-.14f, -length, -.33f), new Vector3(.07f, .15f, .05f), detail: 4);
    }

    /// <summary>Creates the outline of a regular, pointy-top hexagon with rounded corners.</summary>
    public static Outline CreateHexagon(MeshBuilder mesh, float radius) =>
        mesh.RoundedOutline(radius * .14f, [.. Angle.Directions(6, startAngle: 30).Select(direction => direction * radius)]);

    static void DrawSmallCell(MeshBuilder mesh, Vector2 position)
    {
        using var _ = mesh.PushTransform(new Vector3(position, 0));
        mesh.SetPaint(new Colour(0xC87818).WithGloss(.5f))
            .AddExtruded(CreateHexagon(mesh, radius: 1), thickness: .5f, edgeRadius: .08f, CreateHexagon(mesh, radius: .78f));
        mesh.SetPaint(Palette.Honey.WithGloss(.8f));
        using (mesh.PushTransform(0, 0, .1f)) mesh.AddExtruded(CreateHexagon(mesh, radius: .85f), thickness: .2f, edgeRadius: .04f);
    }

    static void DrawRaindrop(MeshBuilder mesh, float x, float y) =>
        mesh.AddTube(7, static t => .2f * (1 - .9f * t), new(x, y, 0), new(x + .14f, y + .62f, 0));
}
