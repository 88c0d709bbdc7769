using static Mobbi.AirplaneAdventures.SceneBuilding;

namespace Mobbi.AirplaneAdventures;

/// <summary>3D model of the runway on which the player's plane lands. It runs along the x axis.</summary>
static class RunwayModel
{
    public static readonly Toy Toy = CreateProp("Runway", mesh =>
    {
        AddTarmac(mesh);
        AddMarkings(mesh);
        AddLamps(mesh);
    }, []);

    static void AddTarmac(MeshBuilder mesh) =>
        mesh.SetPaint(new Colour(0x7C7F9C).WithGloss(.15f)).AddStandingBox(0, -.08f, 0, new(52, .12f, 9), edgeRadius: .05f, steps: 1);

    static void AddMarkings(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk.WithGloss(.1f);
        // Dashes along the centre of the runway, and stripes across both ends.
        for (int i = -5; i <= 5; i++) mesh.AddStandingBox(i * 4, 0, 0, new(2.2f, .06f, .5f), edgeRadius: .02f, steps: 1);
        for (int i = -3; i <= 3; i++)
            mesh.ForBothSides(24, x => mesh.AddStandingBox(x, 0, i * 1.15f, new(2.6f, .06f, .55f), edgeRadius: .02f, steps: 1));
    }

    static void AddLamps(MeshBuilder mesh)
    {
        for (int i = -6; i <= 6; i++)
            mesh.SetPaint((i % 2 == 0 ? Palette.Honey : Palette.Poppy).Unlit())
                .ForBothSides(4.4f, z => mesh.AddSphere(new(i * 4, .14f, z), radius: .2f, detail: 3));
    }
}
