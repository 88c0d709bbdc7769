using static Mobbi.AtTheVet.YardColours;

namespace Mobbi.AtTheVet;

/// <summary>3D model of the vet practice's front, with an open doorway, a lit window, an awning and a paw-print sign.</summary>
static class PracticeFront
{
    const float DoorHeight = 4.3f;
    const float WallHeight = 7.6f;
    const float WallDepth = .8f;

    public static Toy Toy { get; } = SvgPictures.CreateToy("Practice", static mesh =>
    {
        DrawWalls(mesh);
        DrawDoorway(mesh);
        DrawCornice(mesh);
        DrawLitWindow(mesh);
        mesh.DrawAt(new(0, 5.15f, -.5f), DrawAwning);
        mesh.DrawAt(new(0, 6.45f, 0), DrawPawSign);
    });

    // Adds the wall to the mesh, as blocks around the open doorway.
    static void DrawWalls(MeshBuilder mesh)
    {
        mesh.SetPaint(Brick).AddStandingBox(-2.6f, 0, .4f, new(2.6f, WallHeight, WallDepth), edgeRadius: .1f);
        mesh.AddStandingBox(3.9f, 0, .4f, new(5.2f, WallHeight, WallDepth), edgeRadius: .1f);
        mesh.AddStandingBox(0, DoorHeight, .4f, new(2.8f, WallHeight - DoorHeight, WallDepth), edgeRadius: .1f);
    }

    static void DrawDoorway(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0x5E3A44)).AddStandingBox(0, 0, 1.2f, new(3.2f, DoorHeight + .3f, .2f), edgeRadius: .05f);
        mesh.SetPaint(Cream)
            .ForBothSides(1.35f, x => mesh.AddStandingBox(x, 0, -.05f, new(.28f, DoorHeight + .1f, .3f), edgeRadius: .08f));
        mesh.AddStandingBox(0, DoorHeight, -.05f, new(3, .3f, .34f), edgeRadius: .08f);
    }

    static void DrawCornice(MeshBuilder mesh) =>
        mesh.SetPaint(Cream).AddStandingBox(1.3f, WallHeight - .1f, .3f, new(10.8f, .4f, 1.3f), edgeRadius: .1f);

    static void DrawLitWindow(MeshBuilder mesh) =>
        mesh.SetPaint(new Colour(0xFFE9A8)).AddBox(-2.9f, 5.9f, -.03f, new(2.4f, 1.9f, .06f), edgeRadius: .04f);

    static void DrawAwning(MeshBuilder mesh)
    {
        const int StripesPerSide = 3;
        const float StripeWidth = .5f;
        for (int stripe = -StripesPerSide; stripe <= StripesPerSide; stripe++)
        {
            using var _ = mesh.PushTransform(new Vector3(StripeWidth * stripe, 0, 0), pitch: 24);
            mesh.SetPaint(stripe % 2 == 0 ? Palette.Milk : LightBlue).AddBox(new(StripeWidth, .14f, 1.5f), edgeRadius: .05f);
        }
    }

    static void DrawPawSign(MeshBuilder mesh)
    {
        const float Front = -.2f;
        Vector2[] toes = [new(-.42f, .17f), new(-.14f, .37f), new(.14f, .37f), new(.42f, .17f)];
        mesh.SetPaint(Cream).AddExtruded(Outline.Circle(default, radius: .85f, segments: 28), thickness: .3f, edgeRadius: .08f);
        mesh.SetPaint(LightBlue).AddSphere(new(0, -.2f, Front), new Vector3(.36f, .3f, .12f), detail: 7);
        foreach (var toe in toes) mesh.AddSphere(new(toe, Front), new Vector3(.13f, .18f, .1f), detail: 6);
    }
}
