using static Toybox.Joint;

namespace Mobbi.WorldAnimals;

/// <summary>Bricks of the sandcastle, and the animator controllers of the bucket and the boy.</summary>
static class CastleToys
{
    /// <summary>Physics layer of the bricks and of the figures that can be in their way.</summary>
    public const int Layer = 5;

    /// <summary>Z coordinate of the front of the castle wall, relative to the wall's centre.</summary>
    const float WallFrontZ = -.4f;

    static readonly Colour sand = new(0xF2CE86);
    static readonly Colour wetSand = new(0xD9A862);

    const string WindowDrawing =
        "<path d='M14 60V28a18 18 0 0 1 36 0v32z' fill='#7a4a30'/><path d='M19 56V29a13 13 0 0 1 26 0v27z' fill='#25305c'/><path d='M32 16v40M19 38h26' stroke='#7a4a30' stroke-width='4'/>";

    const string ShellDrawing =
        "<path d='M32 56C14 48 8 34 12 20 18 12 46 12 52 20 56 34 50 48 32 56z' fill='#ff9db8'/><path d='M32 54 20 16M32 54 32 13M32 54 44 16' stroke='#fffaee' stroke-width='3' fill='none'/>";

    const string StarDrawing =
        "<path d='M32 8l7 16 17 2-13 12 4 17-15-9-15 9 4-17L8 26l17-2z' fill='#ec8812' stroke='#ec8812' stroke-width='5' stroke-linejoin='round'/>";

    /// <summary>Textures with the pictures on the narrow bricks: a window, a shell and a star.</summary>
    public static readonly Texture[] Prints = [CreatePrint(WindowDrawing), CreatePrint(ShellDrawing), CreatePrint(StarDrawing)];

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

    /// <summary>Distance between each tower and the centre of the castle wall, in units.</summary>
    public const float TowerX = 3 * Grid.PegSpacing + .5f;

    /// <summary>Height of the castle's towers, in units.</summary>
    public const float TowerHeight = 1.75f;

    public static readonly CastleBrick Tower = new("Tower", Width: 2, Layers: 2, static mesh => DrawBlock(mesh, width: 2, sand));
    public static readonly CastleBrick LongWall =
        new("Long wall", Width: 4, Layers: 2, static mesh => DrawBlock(mesh, width: 4, sand.Mix(wetSand, .3f)));
    public static readonly CastleBrick Turret =
        new("Turret", Width: 1, Layers: 2, static mesh => DrawBlock(mesh, width: 1, sand.Mix(Palette.Milk, .25f)));
    public static readonly CastleBrick Gateway = new("Gateway", Width: 4, Layers: 3, DrawGateway) { Holes = [-1.5f, 1.5f] };
    public static readonly CastleBrick Flag = new("Flag", Width: 1, Layers: 3, DrawFlag) { HasPegs = false };

    public static readonly AnimatorController BucketController = new AnimatorController("Bucket").With(
        new AnimatorLayer("All",
            WhenTriggered("Shake", ObjectClips.Shake with { Events = [(.05f, "Rattle")] }),
            Else(ObjectClips.Resting)));

    static readonly Clip pointing = Clip.Loop("Pointing", seconds: 2, static (pose, t) =>
    {
        // The arm points sideways, because the boy's head would cover an arm in front of him.
        pose.Rotate(ArmRight, z: 86);
        pose.ReachOut(ArmRight, amount: 2);
        pose.Rotate(ElbowRight, x: 3 * Curves.SineWave(t, 1));
    });

    public static readonly AnimatorController BoyController = WithPointingArm(AnimalControllers.Person
        .WithAliases("HoldingBlock = isHoldingItem", "PlaceBlock = PutDownItem"));

    static Texture CreatePrint(string drawing) =>
        Texture.FromSvg($"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 64 64'>{drawing}</svg>", width: 128, height: 128);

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

    /// <summary>
    /// Adds a layer to the boy's animator controller in which he points with his right arm. The weight of the layer is 0 by default.
    /// </summary>
    static AnimatorController WithPointingArm(AnimatorController controller)
    {
        var pointingArm = new AnimatorLayer("Pointing arm", Else(pointing)) { Joints = ArmClips.Right, Weight = 0 };
        return controller with { Name = "Boy", Layers = [controller.Layers[0], pointingArm, .. controller.Layers.Skip(2)] };
    }
}
