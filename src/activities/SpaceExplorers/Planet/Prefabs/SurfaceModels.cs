namespace Mobbi.SpaceExplorers;

/// <summary>3D models of the rocks, crystals and instruments on the planet's surface.</summary>
static class SurfaceModels
{
    /// <summary>3D model of a cluster of pink and turquoise crystals.</summary>
    public static readonly Model Crystals = Model.Create(mesh =>
    {
        Colour turquoise = new(0x3FD8C8);
        Colour pink = new(0xE86BD8);
        DrawCrystal(mesh, new(0, -.1f, 0), height: 2.6f, lean: 6, pink);
        DrawCrystal(mesh, new(-.7f, -.1f, -.2f), height: 1.7f, lean: 24, turquoise);
        DrawCrystal(mesh, new(.75f, -.1f, .1f), height: 1.9f, lean: -22, pink);
        DrawCrystal(mesh, new(.25f, -.1f, -.6f), height: 1.1f, lean: -8, pink);
    });

    /// <summary>Adds a single crystal to the mesh.</summary>
    /// <param name="lean">Tilt from the vertical, in degrees. Positive values tilt to the left.</param>
    static void DrawCrystal(MeshBuilder mesh, Vector3 position, float height, float lean, Colour colour)
    {
        Vector2[] profile = [new(0, 0), new(.36f, 0), new(.42f, height * .7f), new(0, height)];
        using (mesh.PushTransform(position, roll: lean))
            mesh.SetPaint(colour.WithGloss(1)).AddRevolved(segments: 6, edgeRadius: .05f, profile);
    }

    /// <summary>3D model of a rock arch. Like the hill and the crater, it is tinted in the planet's colour.</summary>
    public static readonly Model Arch = CreateArch();

    static Model CreateArch()
    {
        var ring = Sdf.Torus(radius: 1.9f, tubeRadius: .75f).Rotated(x: 90).At(0, .4f, 0);
        var leftFoot = Sdf.Sphere(.9f).At(-1.9f, .2f, 0);
        var rightFoot = Sdf.Sphere(.8f).At(1.9f, .1f, 0);
        var aboveGround = Sdf.Above(-.4f);
        var arch = ring.UnionWith(.3f, leftFoot, rightFoot).IntersectedWith(.1f, aboveGround);
        return ShapeMesher.Build(arch, Paint.Tinted.WithGloss(.1f), [], cellSize: .16f);
    }

    /// <summary>3D model of a low hill with three humps.</summary>
    public static readonly Model Hill = Model.Create(mesh =>
    {
        Vector4[] balls = [new(-1.5f, -.5f, 0, 1.5f), new(.4f, -.4f, .4f, 1.9f), new(2.2f, -.6f, .1f, 1.3f)];
        mesh.SetPaint(Paint.Tinted.WithGloss(.08f)).AddMetaballs(balls, blendDistance: .5f, detail: 9);
    });

    /// <summary>3D model of a crater with a raised rim.</summary>
    public static readonly Model Crater = Model.Create(mesh =>
    {
        var craterProfile = Outline.SmoothOpen(new(2.1f, -.2f), new(1.75f, .22f), new(1.4f, .3f), new(1.05f, .1f), new(0, .02f));
        mesh.SetPaint(Paint.Tinted.WithGloss(.08f)).AddRevolved(34, craterProfile);
    });

    /// <summary>3D model of a weather mast with a solar panel.</summary>
    public static readonly Model WeatherMast = Model.Create(mesh =>
    {
        mesh.SetPaint(new Colour(0xDDE4F0)).AddTube(radius: .1f, segments: 8, new(0, -.2f, 0), new(0, 3.4f, 0));
        mesh.ForBothSides(.7f, x => mesh.AddTube(radius: .06f, segments: 6, new(x, -.2f, 0), new(0, 1.6f, 0)));
        mesh.SetPaint(ShuttleModels.Orange.WithGloss(1)).AddSphere(new(0, 3.5f, 0), radius: .22f, detail: 5);
        Vector3 solarPanelSize = new(2.4f, .1f, .9f);
        using (mesh.PushTransform(new Vector3(0, 2.5f, 0), roll: 12))
            mesh.SetPaint(new Colour(0x2E6FE0).WithGloss(1)).AddBox(solarPanelSize, edgeRadius: .04f, steps: 1);
    });
}
