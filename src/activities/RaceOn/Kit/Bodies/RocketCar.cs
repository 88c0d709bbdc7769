using static Mobbi.RacingCars.CarBodyDetails;
using static Mobbi.RacingCars.CarBodyShell;
using static Mobbi.RacingCars.CarDimensions;

namespace Mobbi.RacingCars;

/// <summary>3D model of a racing car body shaped like a rocket.</summary>
static class RocketCar
{
    public static Model Create()
    {
        var hull = Sdf.Capsule(new(0, .58f, -2.1f), new(0, .58f, 1.5f), radius: .94f, endRadius: .9f);
        var nose = Sdf.Capsule(new(0, .58f, 1.5f), new(0, .58f, 3.1f), radius: .85f, endRadius: .12f);
        var redNose = new PaintRegion(Sdf.HalfSpace(-Vector3.UnitZ, height: -2.15f), Palette.Poppy.WithGloss(1));
        var ring = new PaintRegion(CreateStripe(halfWidth: .16f, -2.35f), Palette.Plum.WithGloss(1));
        return CreateBody(hull.UnionWith(.4f, nose), Palette.Milk, Palette.Plum, AddRocketDetails, redNose, ring);
    }

    static void AddRocketDetails(MeshBuilder mesh)
    {
        AddWindscreen(mesh, x: .66f, y: 1.24f, Palette.Poppy);
        mesh.SetPaint(Palette.Poppy);
        AddFin(mesh, new(-1.5f, 1.3f), new(-2.7f, 1.2f), new(-3.2f, 2.5f), new(-2.75f, 2.5f));
        mesh.ForBothSides(.85f, z => AddRocketSideFin(mesh, z));
        AddEngine(mesh);
        mesh.DrawOnBothSides(x: 1.2f, y: .72f, width: 1.86f, DrawPorthole);
    }

    static void AddRocketSideFin(MeshBuilder mesh, float z)
    {
        using (mesh.PushTransform(new Vector3(0, .5f, z), pitch: z > 0 ? 90 : -90))
            AddFin(mesh, new(-2.3f, 0), new(-3, 0), new(-3.5f, .85f), new(-3.1f, .85f));
    }

    // Adds the rocket's nozzle with a flame.
    static void AddEngine(MeshBuilder mesh)
    {
        const float Y = .58f;
        mesh.SetPaint(Steel).AddTube(18, static t => .55f + .2f * t, new(-2.85f, Y, 0), new(-3.3f, Y, 0));
        mesh.SetPaint(Palette.Carrot.WithGlow(.7f, coloured: true)).AddSphere(new(-3.45f, Y, 0), new Vector3(.75f, .5f, .5f));
        mesh.SetPaint(Palette.Honey.WithGlow(.8f, coloured: true)).AddSphere(new(-3.95f, Y, 0), new Vector3(.5f, .26f, .26f));
    }

    static void DrawPorthole(MeshBuilder sign)
    {
        sign.SetPaint(Palette.Poppy).AddUprightDisc(radius: .36f, thickness: .08f);
        using (sign.PushTransform(0, 0, -.07f))
            sign.SetPaint(Palette.Sky.WithGlow(.5f)).AddUprightDisc(radius: .25f, thickness: .06f);
    }
}
