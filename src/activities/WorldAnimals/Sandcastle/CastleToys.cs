namespace Mobbi.WorldAnimals;

/// <summary>Sandcastle brick definitions, with their sizes and meshes.</summary>
static class CastleToys
{
    /// <summary>Physics layer of the bricks and of the characters that can block them.</summary>
    public const int Layer = 5;

    /// <summary>Distance between each tower and the centre of the castle wall, in units.</summary>
    public const float TowerX = 3 * Grid.PegSpacing + .5f;

    /// <summary>Height of the castle's towers, in units.</summary>
    public const float TowerHeight = 1.75f;

    /// <summary>Z coordinate of the front of the castle wall, relative to the wall's centre.</summary>
    const float WallFrontZ = -.4f;

    static readonly Colour sand = new(0xF2CE86);
    static readonly Colour wetSand = new(0xD9A862);

    /// <summary>Base brick of the sandcastle: a wall with a gate between two towers.</summary>
    public static readonly CastleBrick Wall = new("Wall", Width: 6, Layers: 2, static mesh =>
    {
        mesh.Paint = wetSand.WithGloss(.1f);
        mesh.AddBrick(width: 6, depth: 1, 2 * Grid.LayerHeight);
        foreach (float side in stackalloc[] { -1f, 1f })
            using (mesh.PushTransform(side * TowerX, 0, 0)) DrawTower(mesh);
        DrawGate(mesh);
        DrawShells(mesh);
    });

    public static readonly CastleBrick Tower = new("Tower", Width: 2, Layers: 2, static mesh => DrawBlock(mesh, width: 2, sand));
    public static readonly CastleBrick LongWall =
        new("Long wall", Width: 4, Layers: 2, static mesh => DrawBlock(mesh, width: 4, sand.Mix(wetSand, .3f)));
    public static readonly CastleBrick Turret =
        new("Turret", Width: 1, Layers: 2, static mesh => DrawBlock(mesh, width: 1, sand.Mix(Palette.Milk, .25f)));
    public static readonly CastleBrick Gateway = new("Gateway", Width: 4, Layers: 3, DrawGateway) { Holes = [-1.5f, 1.5f] };
    public static readonly CastleBrick Flag = new("Flag", Width: 1, Layers: 3, DrawFlag) { HasPegs = false };

    static void DrawTower(MeshBuilder mesh)
    {
        mesh.Paint = sand.Mix(wetSand, .5f).WithGloss(.1f);
        mesh.AddRevolved(segments: 28, edgeRadius: .08f, new(0, 0), new(.62f, 0), new(.55f, TowerHeight), new(0, TowerHeight));
        DrawBattlements(mesh);
        DrawTowerWindow(mesh);
    }

    static void DrawBattlements(MeshBuilder mesh)
    {
        mesh.Paint = sand.WithGloss(.1f);
        foreach (var direction in Angle.Directions(7))
            mesh.AddStandingBox(direction.X * .5f, TowerHeight - .1f, direction.Y * .5f, new(.26f, .34f, .26f), edgeRadius: .06f);
    }

    static void DrawTowerWindow(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Cocoa.Mix(wetSand, .25f).WithGloss(.1f);
        mesh.AddSphere(new(0, 1.35f, -.54f), new Vector3(.13f, .2f, .06f), detail: 5);
    }

    static void DrawGate(MeshBuilder mesh)
    {
        var shape = mesh.RoundedOutline(.42f, new(-.5f, -.3f), new(.5f, -.3f), new(.5f, .78f), new(-.5f, .78f));
        mesh.Paint = Palette.Cocoa.Mix(wetSand, .25f).WithGloss(.1f);
        using (mesh.PushTransform(0, 0, WallFrontZ)) mesh.AddExtruded(shape, thickness: .1f, edgeRadius: .03f);
    }

    static void DrawShells(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk.Mix(Palette.Blossom, .5f);
        using var _ = mesh.PushTransform(0, 0, WallFrontZ);
        foreach (float x in stackalloc[] { -1.9f, -1.15f, 1.15f, 1.9f })
            mesh.AddSphere(new(x, .52f, 0), new Vector3(.15f, .13f, .08f), detail: 4);
    }

    static void DrawBlock(MeshBuilder mesh, int width, Colour colour)
    {
        mesh.Paint = colour.WithGloss(.1f);
        mesh.AddBrick(width, depth: 1, 2 * Grid.LayerHeight);
    }

    static void DrawGateway(MeshBuilder mesh)
    {
        mesh.Paint = sand.Mix(wetSand, .15f).WithGloss(.1f);
        mesh.AddArch(width: 4, 3 * Grid.LayerHeight);
    }

    static void DrawFlag(MeshBuilder mesh)
    {
        mesh.Paint = wetSand.WithGloss(.1f);
        mesh.AddBrick(width: 1, depth: 1, Grid.LayerHeight, hasPegs: false);
        mesh.Paint = Palette.Milk;
        mesh.AddTube(radius: .05f, segments: 6, new(0, Grid.LayerHeight, 0), new(0, 2, 0));
        mesh.Paint = Paint.Tinted;
        mesh.AddExtruded(mesh.RoundedOutline(.06f, new(.03f, 2), new(.03f, 1.2f), new(1.05f, 1.6f)), thickness: .08f, edgeRadius: .03f);
    }
}
