namespace Mobbi.TrainSetGo;

/// <summary>3D models for the train wash: the shower, the roller, the signal, the wet floor, and the gate with its cloth strips.</summary>
static class BathShapes
{
    /// <summary>Height of the giant bath's rim, and of the bar that holds the cloth strips, in units.</summary>
    public const float Height = 6.3f;

    /// <summary>Distance from the middle of the gate to the post on either side, in units.</summary>
    public const float GateHalfWidth = 2.9f;

    static readonly Colour white = Palette.Milk.Mix(Palette.Sky, .1f);

    public static readonly Texture Red = CreateLampTexture("#ff4a3d", "#27564a", 37);
    public static readonly Texture Green = CreateLampTexture("#63304a", "#5df06a", 125);

    /// <summary>3D model of a shower. Its pipe rises from the origin and bends forwards and to the right.</summary>
    public static readonly Toy Shower = new()
    {
        Name = "Shower", Role = RenderRole.Wall, CollisionShapes = [CollisionShape.Box(new(1.9f, 1.8f, 1), new(1.6f, 1.2f, -1.6f))],
        Model = Model.Create(DrawShower),
    };

    /// <summary>3D model of the gate that the cloth strips hang from. It extends along the x axis.</summary>
    public static readonly Toy Gate = new() { Name = "Wash gate", CollisionShapes = [], Model = Model.Create(DrawGate) };

    /// <summary>3D model of an upright, rotating cleaning roller.</summary>
    public static readonly Toy Roller = new()
    {
        Name = "Roller", IdleClip = Clip.Loop("Turning", seconds: 4, static (pose, t) => pose.Rotate(Joint.Body, y: 90 * t)),
        Model = Model.Create(DrawRoller),
    };

    /// <summary>3D model of the signal's wall-mounted housing. The lamps are textures.</summary>
    public static readonly Toy Signal = new()
    {
        Name = "Signal", CollisionShapes = [CollisionShape.Box(new(1.8f, 2.6f, .8f), default)],
        Model = Model.Create(static mesh => mesh.SetPaint(white).AddBox(new(1.25f, 2.15f, .6f), edgeRadius: .3f, steps: 3)),
    };

    public static readonly Toy Puddle = new()
    {
        Name = "Puddle", Role = RenderRole.Backdrop, CollisionShapes = [CollisionShape.Box(new(2.8f, .1f, 1.7f), default)],
        Model = Model.Create(DrawPuddle),
    };

    /// <summary>3D model of the wet floor tiles, which also cover the ground between the rails.</summary>
    public static readonly Toy Floor = new() { Name = "Wet tiles", Role = RenderRole.Backdrop, Model = Model.Create(DrawFloor) };

    static void DrawShower(MeshBuilder mesh)
    {
        const float HeadX = 1.6f;
        const float HeadZ = -1.6f;
        Vector3[] pipe =
        [
            default, new(0, 1.6f, 0), new(.2f, 2.3f, -.2f), new(.8f, 2.65f, -.8f),
            new(1.4f, 2.55f, -1.4f), new(HeadX, 2, HeadZ), new(HeadX, 1.5f, HeadZ),
        ];
        mesh.SetPaint(Palette.Honey).AddTube(radius: .17f, segments: 10, pipe);
        mesh.AddRevolved(new(HeadX, .95f, HeadZ), segments: 18, edgeRadius: .1f, new(0, 0), new(.68f, 0), new(.68f, .18f),
            new(.22f, .6f), new(0, .6f));
        using (mesh.PushTransform(HeadX, .97f, HeadZ)) mesh.SetPaint(white).AddFlatRing(radius: .66f, thickness: .08f, segments: 18);
    }

    static void DrawGate(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).ForBothSides(GateHalfWidth, x => mesh.AddStandingBox(x, 0, 0, new(1, .5f, 1), edgeRadius: .15f));
        mesh.SetPaint(Palette.Honey)
            .ForBothSides(GateHalfWidth, x => mesh.AddStandingBox(x, .4f, 0, new(.62f, Height, .62f), edgeRadius: .2f));
        mesh.AddStandingBox(0, Height - .1f, 0, new(2 * GateHalfWidth + .8f, .75f, .8f), edgeRadius: .25f);
    }

    static void DrawRoller(MeshBuilder mesh)
    {
        const float GrooveRadius = .68f;
        const float TuftRadius = .95f;
        var outline = Angle.Directions(36).Select(static (direction, i) => direction * (i % 3 == 0 ? GrooveRadius : TuftRadius));
        var tufts = Outline.SmoothClosed([.. outline]);
        mesh.SetPaint(white).AddTube(radius: .13f, segments: 7, default, new(0, Height, 0));
        mesh.SetPaint(Palette.Blossom.Mix(Palette.Milk, .2f).WithGloss(.1f));
        using (mesh.PushTransform(new Vector3(0, 2.9f, 0), pitch: 90)) mesh.AddExtruded(tufts, thickness: 4.8f, edgeRadius: .4f);
    }

    static void DrawPuddle(MeshBuilder mesh)
    {
        (float X, float Z, float Radius)[] pools = [(0, 0, 1), (.8f, .15f, .7f), (-.75f, -.1f, .6f)];
        mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .25f).WithGloss(1));
        foreach (var (x, z, radius) in pools) mesh.AddSphere(new(x, .02f, z), new Vector3(radius, .04f, radius * .6f), detail: 7);
    }

    static void DrawFloor(MeshBuilder mesh)
    {
        const float TileSize = 3.2f;
        const float EdgeRadius = .035f;
        var lilac = Palette.Sky.Mix(Palette.Plum, .35f);
        for (int row = -2; row < 5; row++)
            for (int column = -6; column < 6; column++)
            {
                bool isDark = (row + column) % 2 == 0;
                mesh.SetPaint(lilac.Mix(Palette.Milk, isDark ? .3f : .38f).WithGloss(.8f));
                using (mesh.PushTransform((column + .5f) * TileSize, EdgeRadius, 3.9f - row * TileSize))
                    mesh.AddBoxTop(TileSize, TileSize, EdgeRadius);
            }
    }

    static Texture CreateLampTexture(string upper, string lower, int gleam) => Texture.FromSvg($"""
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 104 192">
          <rect width="104" height="192" rx="46" fill="#25305c"/>
          <circle cx="52" cy="52" r="38" fill="{upper}"/><circle cx="52" cy="140" r="38" fill="{lower}"/>
          <ellipse cx="40" cy="{gleam}" rx="13" ry="9" fill="#fff" opacity=".75"/>
        </svg>
        """, width: 104, height: 192);
}
