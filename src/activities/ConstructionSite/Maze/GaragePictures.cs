using Toybox.Toys.Scenery;

namespace Mobbi.ConstructionSite;

/// <summary>Textures of the garage where the player chooses a vehicle for the construction yard maze.</summary>
static class GaragePictures
{
    const float Width = 18.4f;

    /// <summary>X coordinates of the centres of the three garage bays, each with a lamp above it.</summary>
    static readonly float[] bayCentres = [-6, 0, 6];

    /// <summary>Texture of three garage bays, each with a lamp.</summary>
    public static Texture Bays { get; } = Render("Hall", mesh =>
    {
        DrawBackWall(mesh);
        DrawRamp(mesh);
        DrawPillars(mesh);
        foreach (float x in bayCentres) mesh.DrawAt(new(x, 5.8f, -.6f), DrawCeilingLamp);
    });

    /// <summary>Texture of the front edge of the garage roof, with warning stripes. Vehicles are lowered behind it.</summary>
    public static Texture Beam { get; } = Render("Beam", mesh => mesh.DrawAt(new(0, 6.95f, -1.3f), DrawStripedBeam));

    /// <summary>Renders a part of the garage to a texture. All parts share the same camera, so that their textures fit together.</summary>
    static Texture Render(string name, Action<MeshBuilder> draw) => new Portrait
    {
        Width = 1000,
        Height = 404,
        Yaw = 0,
        Pitch = 8,
        Crop = (new(0, 3.7f), 7.6f),
        Lighting = MazeLighting.Lighting with
        {
            SunLight = new(.75f, .6f, .5f),
            SideLight = new(.4f, .36f, .52f),
            Lamps = [.. bayCentres.Select(static x => new PointLight(new(x, 5.2f, -.6f), Range: 6, Light: new(1.5f, 1.05f, .5f)))],
        },
        Customise = garage => garage.AddModel(name, BackdropParts.CreateModel(draw)),
    }.CreateTexture();

    static void DrawBackWall(MeshBuilder mesh)
    {
        const int GrooveCount = 24;
        const float GrooveSpacing = .76f;
        mesh.SetPaint(new Colour(0x6F7CC4)).AddBox(0, 3.6f, 2.2f, new(Width, 6.6f, .3f), edgeRadius: .02f, steps: 1);
        mesh.Paint = new Colour(0x6370B8);
        for (int i = 0; i < GrooveCount; i++)
        {
            float x = (i - (GrooveCount - 1) / 2f) * GrooveSpacing;
            mesh.AddBox(x, 3.6f, 2.04f, new(.12f, 6.4f, .06f), edgeRadius: .02f, steps: 1);
        }
    }

    // Adds the garage floor. It rises towards the back, so that enough of it is visible below the wheels.
    static void DrawRamp(MeshBuilder mesh)
    {
        using var ramp = mesh.PushTransform(new Vector3(0, 1.3f, 0), pitch: -32);
        mesh.SetPaint(new Colour(0xE8C08A)).AddBox(new(Width, .3f, 5.4f), edgeRadius: .05f, steps: 1);
    }

    static void DrawPillars(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Carrot;
        foreach (float x in stackalloc[] { -9.05f, -3, 3, 9.05f }) mesh.AddBox(x, 3.3f, .4f, new(.5f, 6.8f, 3.4f), edgeRadius: .1f);
    }

    static void DrawCeilingLamp(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Lagoon).AddRevolved(segments: 24, edgeRadius: .04f, new(.5f, 0), new(.9f, 0), new(.2f, .6f), new(0, .6f));
        mesh.SetPaint(YardToys.LampGlass).AddSphere(new(0, .02f, 0), new Vector3(.62f, .26f, .6f));
    }

    static void DrawStripedBeam(MeshBuilder mesh)
    {
        const int StripeCount = 14;
        const float StripeSpacing = 1.32f;
        mesh.SetPaint(Palette.Honey).AddBox(new(18.8f, 1, .6f), edgeRadius: .16f);
        mesh.Paint = Palette.Night;
        var stripe = mesh.RoundedOutline(.01f, new(-.5f, -.44f), new(.1f, -.44f), new(.5f, .44f), new(-.1f, .44f));
        for (int i = 0; i < StripeCount; i++)
        {
            float x = (i - (StripeCount - 1) / 2f) * StripeSpacing;
            mesh.AddExtruded(new Vector3(x, 0, -.31f), stripe, thickness: .04f, edgeRadius: .01f);
        }
    }
}
