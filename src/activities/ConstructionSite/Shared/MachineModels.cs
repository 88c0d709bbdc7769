namespace Mobbi.ConstructionSite;

/// <summary>Models of the parts of diggers and cranes, in world units. They face +z.</summary>
static class MachineModels
{
    /// <summary>Height of the tracks of a digger or crane, on which the rotating body stands, in units.</summary>
    public const float TurntableHeight = .62f;

    /// <summary>Position of the driver in the body of a digger or crane, in local space.</summary>
    public static readonly Vector3 Seat = new(-.32f, .48f, .22f);

    public static Model Tracks { get; } = Model.Create(mesh =>
    {
        mesh.SetPaint(SiteModels.Rubber).AddStandingBox(0, .15f, 0, new(1.2f, .35f, 1.3f), edgeRadius: .06f);
        using (mesh.PushTransform(0, .45f, 0)) mesh.SetPaint(SiteModels.Steel).AddCylinder(radius: .6f, height: .2f);
        mesh.ForBothSides(.72f, x => DrawTrack(mesh, x));
    });

    /// <summary>Model of a jackhammer that stands on its tip. Its size is in toy units.</summary>
    public static Model Jackhammer { get; } = Model.Create(mesh =>
    {
        mesh.SetPaint(SiteModels.Steel).AddTube(segments: 8, static t => .03f + .07f * t, default, new(0, .5f, 0));
        mesh.SetPaint(Palette.Poppy).AddStandingBox(0, .42f, 0, new(.42f, .7f, .38f), edgeRadius: .12f);
        mesh.SetPaint(SiteModels.Rubber).AddTube(radius: .08f, segments: 8, new(-.5f, 1.08f, 0), new(.5f, 1.08f, 0));
    });

    /// <summary>
    /// Creates the model of the rotating body of a digger or crane: a platform with the engine at the back and an open cab on the left. The
    /// arm is mounted on the right.
    /// </summary>
    public static Model CreateBody(Colour colour, bool hasRoof) => Model.Create(mesh =>
    {
        DrawBodywork(mesh, colour);
        DrawSeat(mesh);
        DrawExhaustAndVents(mesh);
        DrawHeadlights(mesh);
        DrawCabFrame(mesh, hasRoof);
    });

    /// <summary>Creates the model of a crane's lattice boom, which extends along +z, with a wheel at its tip.</summary>
    public static Model CreateBoom(float length, Colour colour) => Model.Create(mesh =>
    {
        int strutCount = (int)(length / .5f);
        mesh.Paint = colour;
        mesh.ForBothSides(1, side => mesh.AddTube(radius: .085f, segments: 8, PointAt(0, side), PointAt(1, side)));
        for (int i = 0; i < strutCount; i++)
        {
            int startSide = i % 2 == 0 ? -1 : 1;
            mesh.AddTube(radius: .05f, segments: 6, PointAt(i / (float)strutCount, startSide), PointAt((i + 1f) / strutCount, -startSide));
        }
        mesh.SetPaint(SiteModels.Steel).AddCrossPin(0, radius: .3f, width: .45f);
        mesh.SetPaint(Palette.Milk).AddCrossPin(length, radius: .25f, width: .26f);

        // Returns a point on the lower (-1) or upper (1) beam of the crane's boom, which becomes narrower towards its tip.
        Vector3 PointAt(float progress, float side) => new(0, side * (.24f - .1f * progress), progress * length);
    });

    /// <summary>Adds a jackhammer in front of a worker, who holds it with both hands.</summary>
    public static void GiveJackhammer(this SceneObject worker)
    {
        worker.AddPart("Jackhammer", Jackhammer, new(0, 0, 1.1f)).Transform.LocalScale = new(1.2f);
        worker.Require<Animator>().SetBool("isHoldingItem", true);
    }

    /// <summary>Adds a pin across the arm of a digger or crane, at the given distance along the arm.</summary>
    public static void AddCrossPin(this MeshBuilder mesh, float z, float radius, float width)
    {
        using (mesh.PushTransform(new Vector3(-width / 2, 0, z), roll: -90))
            mesh.AddCylinder(radius, width, edgeRadius: .04f, segments: 18);
    }

    /// <summary>Adds one of the two tracks of a digger or crane with its treads, and three wheels on its outer side.</summary>
    static void DrawTrack(MeshBuilder mesh, float x)
    {
        Paint tread = SiteModels.Rubber.WithGloss(.35f);
        mesh.SetPaint(tread).AddStandingBox(x, 0, 0, new(.46f, .56f, 2.2f), edgeRadius: .22f, steps: 3);
        for (int i = -3; i <= 3; i++) mesh.AddBox(x, .56f, i * .25f, new(.48f, .06f, .12f), edgeRadius: .02f, steps: 1);
        for (int i = -1; i <= 1; i++)
        {
            using var wheel = mesh.PushTransform(new Vector3(x * 1.27f, .28f, i * .72f), roll: -90 * MathF.Sign(x));
            mesh.SetPaint(Palette.Honey).AddCylinder(radius: .19f, height: .07f, edgeRadius: .03f, segments: 16);
        }
    }

    /// <summary>Adds the platform, the engine cover, and the low walls of the cab of a digger or crane.</summary>
    static void DrawBodywork(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour;
        mesh.AddStandingBox(0, 0, -.15f, new(1.85f, .3f, 2), edgeRadius: .1f);
        mesh.AddStandingBox(0, .2f, -.82f, new(1.85f, .8f, .75f), edgeRadius: .18f, steps: 3);
        mesh.AddStandingBox(-.32f, .2f, .74f, new(1.15f, .4f, .2f), edgeRadius: .08f);
        mesh.AddStandingBox(-.85f, .2f, .2f, new(.12f, .38f, 1.2f), edgeRadius: .05f);
    }

    static void DrawSeat(MeshBuilder mesh) =>
        mesh.SetPaint(SiteModels.Rubber).AddStandingBox(-.32f, .28f, .1f, new(.7f, .2f, .6f), edgeRadius: .07f);

    static void DrawExhaustAndVents(MeshBuilder mesh)
    {
        mesh.SetPaint(SiteModels.Rubber).AddTube(radius: .07f, segments: 8, new(.6f, .9f, -.85f), new(.6f, 1.45f, -.85f));
        for (int i = 0; i < 3; i++)
        {
            float height = .45f + i * .15f;
            mesh.ForBothSides(.92f, x => mesh.AddBox(x, height, -.82f, new(.05f, .06f, .45f), edgeRadius: .02f, steps: 1));
        }
    }

    static void DrawHeadlights(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk.Unlit();
        foreach (float x in stackalloc[] { -.65f, 0 }) mesh.AddSphere(new(x, .42f, .84f), new Vector3(.1f, .1f, .05f));
    }

    /// <summary>Adds the rear posts of the cab of a digger or crane, and its front posts if the cab has a roof.</summary>
    static void DrawCabFrame(MeshBuilder mesh, bool hasRoof)
    {
        mesh.Paint = Palette.Milk;
        foreach (float x in stackalloc[] { -.85f, .2f })
        {
            mesh.AddTube(radius: .05f, segments: 8, new(x, .3f, -.42f), new(x, 2.02f, -.42f));
            if (hasRoof) mesh.AddTube(radius: .04f, segments: 8, new(x, .5f, .78f), new(x, 2.02f, .7f));
        }
        if (hasRoof) mesh.AddStandingBox(-.32f, 2, .14f, new(1.3f, .14f, 1.4f), edgeRadius: .06f);
    }
}
