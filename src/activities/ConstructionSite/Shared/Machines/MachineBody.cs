namespace Mobbi.ConstructionSite;

/// <summary>3D model of the rotating body of a digger or crane, in world units. It faces +z.</summary>
static class MachineBody
{
    /// <summary>Width of the platform and of the engine cover, in units.</summary>
    const float Width = 1.85f;

    /// <summary>X coordinate of the centre of the cab, in units.</summary>
    const float CabX = -.32f;

    /// <summary>X coordinate of the cab's outer wall, in units.</summary>
    const float OuterWallX = -.85f;

    /// <summary>Height of the platform's top, on which the other parts stand, in units.</summary>
    const float FloorHeight = .2f;

    /// <summary>Z coordinate of the centre of the engine cover, in units.</summary>
    const float EngineZ = -.82f;

    /// <summary>
    /// Creates the model of the rotating body of a digger or crane: a platform with the engine at the back and an open cab on the left. The
    /// arm is mounted on the right.
    /// </summary>
    public static Model Create(Colour colour, bool hasRoof) => Model.Create(mesh =>
    {
        DrawBodywork(mesh, colour);
        DrawSeat(mesh);
        DrawExhaustAndVents(mesh);
        DrawHeadlights(mesh);
        DrawCabFrame(mesh, hasRoof);
    });

    /// <summary>Adds the platform, the engine cover and the low cab walls of a digger or crane.</summary>
    static void DrawBodywork(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour;
        mesh.AddStandingBox(0, 0, -.15f, new(Width, .3f, 2), edgeRadius: .1f);
        mesh.AddStandingBox(0, FloorHeight, EngineZ, new(Width, .8f, .75f), edgeRadius: .18f, steps: 3);
        mesh.AddStandingBox(CabX, FloorHeight, .74f, new(1.15f, .4f, .2f), edgeRadius: .08f);
        mesh.AddStandingBox(OuterWallX, FloorHeight, .2f, new(.12f, .38f, 1.2f), edgeRadius: .05f);
    }

    static void DrawSeat(MeshBuilder mesh) =>
        mesh.SetPaint(SiteModels.Rubber).AddStandingBox(CabX, .28f, .1f, new(.7f, .2f, .6f), edgeRadius: .07f);

    static void DrawExhaustAndVents(MeshBuilder mesh)
    {
        const int VentCount = 3;
        Vector3 exhaustFoot = new(.6f, .9f, -.85f);
        mesh.SetPaint(SiteModels.Rubber).AddTube(radius: .07f, segments: 8, exhaustFoot, exhaustFoot with { Y = 1.45f });
        for (int i = 0; i < VentCount; i++)
        {
            float height = .45f + i * .15f;
            mesh.ForBothSides(.92f, x => mesh.AddBox(x, height, EngineZ, new(.05f, .06f, .45f), edgeRadius: .02f, steps: 1));
        }
    }

    static void DrawHeadlights(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk.Unlit();
        foreach (float x in stackalloc[] { -.65f, 0 }) mesh.AddSphere(new(x, .42f, .84f), new Vector3(.1f, .1f, .05f));
    }

    /// <summary>Adds the rear cab posts of a digger or crane, and the front posts if the cab has a roof.</summary>
    static void DrawCabFrame(MeshBuilder mesh, bool hasRoof)
    {
        const float PostHeight = 2.02f;
        const float RearZ = -.42f;
        mesh.Paint = Palette.Milk;
        foreach (float x in stackalloc[] { OuterWallX, .2f })
        {
            mesh.AddTube(radius: .05f, segments: 8, new(x, .3f, RearZ), new(x, PostHeight, RearZ));
            if (hasRoof) mesh.AddTube(radius: .04f, segments: 8, new(x, .5f, .78f), new(x, PostHeight, .7f));
        }
        if (hasRoof) mesh.AddStandingBox(CabX, 2, .14f, new(1.3f, .14f, 1.4f), edgeRadius: .06f);
    }
}
