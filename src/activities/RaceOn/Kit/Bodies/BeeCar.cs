using static Mobbi.RacingCars.CarBodyDetails;
using static Mobbi.RacingCars.CarBodyShell;
using static Mobbi.RacingCars.CarDimensions;

namespace Mobbi.RacingCars;

/// <summary>3D model of a racing car body shaped like a bee.</summary>
static class BeeCar
{
    public static Model Create()
    {
        var trunk = Sdf.Ellipsoid(1.08f, .92f, 2.3f).At(0, .66f, -.35f);
        var head = Sdf.Sphere(.86f).At(0, .78f, 2);
        var stripes = Sdf.SmoothUnion(0, CreateStripe(halfWidth: .24f, .95f), CreateStripe(halfWidth: .24f, -.3f),
            CreateStripe(halfWidth: .24f, -1.5f));
        return CreateBody(trunk.UnionWith(.3f, head), Palette.Honey, Palette.Carrot, AddBeeDetails, new PaintRegion(stripes, Dark));
    }

    static void AddBeeDetails(MeshBuilder mesh)
    {
        AddEyes(mesh, new(2.55f, 1.12f, .44f), radius: .28f);
        mesh.SetPaint(Dark);
        mesh.ForBothSides(.34f, z => AddFeeler(mesh, z));
        // Mouth.
        mesh.AddTube(radius: .05f, segments: 6, new(2.74f, .7f, -.3f), new(2.86f, .58f, 0), new(2.74f, .7f, .3f));
        mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .55f).WithGloss(1));
        mesh.ForBothSides(1.15f, z => AddInsectWing(mesh, z));
        // Sting.
        mesh.SetPaint(Dark).AddTube(10, static t => .2f * (1 - t) + .02f, new(-2.5f, .66f, 0), new(-3.05f, .62f, 0));
    }

    static void AddFeeler(MeshBuilder mesh, float z)
    {
        mesh.AddTube(radius: .06f, segments: 6, new(2.1f, 1.5f, z), new(2.35f, 2.05f, z * 1.3f), new(2.7f, 2.2f, z * 1.5f));
        mesh.AddSphere(new(2.74f, 2.2f, z * 1.5f), radius: .15f, detail: 4);
    }

    static void AddInsectWing(MeshBuilder mesh, float z)
    {
        using (mesh.PushTransform(new Vector3(-1.5f, 1.35f, z), yaw: z > 0 ? 28 : -28, pitch: z > 0 ? -24 : 24))
            mesh.AddSphere(default, new Vector3(.62f, .1f, 1));
    }
}
