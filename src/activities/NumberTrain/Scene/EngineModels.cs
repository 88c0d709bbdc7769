namespace Mobbi.NumberTrain;

/// <summary>3D models of the engine's parts, in world units. Modelled in side view, with the x axis pointing forwards.</summary>
static class EngineModels
{
    /// <summary>Height of the engine's roof, in units.</summary>
    public const float RoofHeight = 2.62f;

    /// <summary>Height of the driver's seat, in units.</summary>
    public const float DriverSeatHeight = .74f;

    /// <summary>Height of the underside of the engine's roof, in units.</summary>
    public const float RoofBottom = RoofHeight - Grid.LayerHeight;

    /// <summary>X coordinate of the centre of the engine's cab.</summary>
    public const float CabX = -.66f;

    /// <summary>Position of the engine's face, relative to the engine.</summary>
    public static readonly Vector3 FacePosition = new(1.3f, 1.2f, 0);

    /// <summary>Position of the funnel's base, relative to the engine.</summary>
    public static readonly Vector3 FunnelPosition = new(.78f, 1.66f, 0);

    /// <summary>Height of the boiler's axis, in units.</summary>
    const float BoilerY = 1.2f;

    /// <summary>3D model of the engine's body, without the face, funnel, wheels and roof.</summary>
    public static readonly Model Body = Model.Create(static mesh =>
    {
        mesh.AddUnderframe(-1.3f, 1.5f);
        DrawBoiler(mesh);
        DrawCab(mesh);
        DrawCabPosts(mesh);
        DrawBoilerFittings(mesh);
        DrawBumper(mesh);
    });

    /// <summary>3D model of the engine's funnel, which emits the steam.</summary>
    public static readonly Model Funnel = Model.Create(static mesh =>
    {
        mesh.SetPaint(Undercarriage.Iron.WithGloss(.6f));
        mesh.AddRevolved(segments: 20, edgeRadius: .04f,
            new(.15f, 0), new(.13f, .3f), new(.25f, .62f), new(.27f, .74f), new(.18f, .74f), new(.14f, .5f), new(0, .5f));
        mesh.SetPaint(Palette.Poppy);
        mesh.AddRevolved(new(0, .52f, 0), segments: 20, edgeRadius: .02f, new(.19f, 0), new(.245f, 0), new(.275f, .1f), new(.2f, .1f));
    });

    /// <summary>3D model of the engine's roof, with two large pegs.</summary>
    public static readonly Model Roof = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Honey);
        mesh.AddStandingBox(new(2 * Grid.PegSpacing - .02f, Grid.LayerHeight, CarriageModels.PlateDepth), Grid.EdgeRadius);
        mesh.AddPegs(width: 2, depth: 1, Grid.LayerHeight + Grid.Gap);
    });

    static void DrawBoiler(MeshBuilder mesh)
    {
        mesh.SetPaint(Paint.Tinted);
        using (mesh.PushTransform(new Vector3(-.1f, BoilerY, 0), roll: -90))
            mesh.AddRevolved(segments: 30, edgeRadius: .08f, new(0, 0), new(.52f, 0), new(.52f, 1.2f), new(0, 1.2f));
        mesh.AddStandingBox(.55f, .62f, 0, new(1.5f, .24f, 1), edgeRadius: .08f);
    }

    // Adds the cab of the engine to the mesh. It is open at both sides, so that the driver is visible.
    static void DrawCab(MeshBuilder mesh)
    {
        mesh.SetPaint(Paint.Tinted);
        mesh.AddStandingBox(CabX, .6f, .52f, new(1.2f, 1.5f, .1f), edgeRadius: .05f);
        mesh.AddStandingBox(-.12f, .6f, 0, new(.1f, .78f, 1.1f), edgeRadius: .04f);
        mesh.AddStandingBox(CabX, .6f, -.52f, new(1.2f, .42f, .1f), edgeRadius: .05f);
    }

    static void DrawCabPosts(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey);
        foreach (float x in stackalloc[] { CabX - .54f, CabX + .54f })
            foreach (float z in stackalloc[] { -.5f, .5f })
                mesh.AddTube(radius: .05f, segments: 8, new(x, .9f, z), new(x, RoofBottom + .03f, z));
    }

    // Adds the geometry of the two bands around the boiler, and the dome on top of it.
    static void DrawBoilerFittings(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey);
        foreach (float x in stackalloc[] { .12f, .95f })
        {
            using var _ = mesh.PushTransform(new Vector3(x, BoilerY, 0), roll: -90);
            mesh.AddRevolved(segments: 30, edgeRadius: .03f, new(.5f, 0), new(.56f, 0), new(.56f, .12f), new(.5f, .12f));
        }
        mesh.AddSphere(new(.36f, 1.74f, 0), new Vector3(.19f, .2f, .19f), detail: 5);
    }

    // Adds the geometry of the bumper of the engine, which is curved like a smile.
    static void DrawBumper(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey);
        mesh.AddTube(segments: 9, radius: static t => .07f + .035f * MathF.Sin(t * MathF.PI),
            new(1.5f, .5f, -.52f), new(1.68f, .44f, -.25f), new(1.72f, .43f, 0), new(1.68f, .44f, .25f), new(1.5f, .5f, .52f));
    }
}
