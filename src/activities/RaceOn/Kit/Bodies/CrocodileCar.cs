using static Mobbi.RacingCars.CarBodyDetails;
using static Mobbi.RacingCars.CarBodyShell;
using static Mobbi.RacingCars.CarDimensions;

namespace Mobbi.RacingCars;

/// <summary>3D model of a racing car body shaped like a crocodile.</summary>
static class CrocodileCar
{
    static readonly Colour crocodileSkin = Palette.Leaf.Mix(Palette.Lime, .3f);

    public static Model Create()
    {
        var trunk = Sdf.Ellipsoid(1.04f, .72f, 2).At(0, .55f, -.8f);
        var snout = Sdf.Box(.72f, .34f, 1.25f, cornerRadius: .32f).At(0, .46f, 1.75f);
        var tail = Sdf.Capsule(new(0, .5f, -2.2f), new(0, .62f, -3.5f), radius: .5f, endRadius: .14f);
        return CreateBody(trunk.UnionWith(.35f, snout, tail), crocodileSkin, Palette.Pine, AddCrocodileDetails,
            PaintBelow(.3f, new(0xE4F0A8)));
    }

    static void AddCrocodileDetails(MeshBuilder mesh)
    {
        mesh.SetPaint(crocodileSkin);
        // Eyelids.
        mesh.ForBothSides(.46f, z => mesh.AddSphere(new(.95f, 1.12f, z), radius: .36f));
        AddEyes(mesh, new(1.12f, 1.26f, .46f), radius: .24f);
        AddSpikes(mesh);
        // Nostrils.
        mesh.SetPaint(Dark);
        mesh.ForBothSides(.28f, z => mesh.AddSphere(new(2.82f, .78f, z), radius: .08f, detail: 3));
        AddTeeth(mesh, x: 2.3f, y: .3f, sideOffset: .74f, count: 6);
    }

    static void AddSpikes(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey);
        for (int i = 0; i < 5; i++)
        {
            using (mesh.PushTransform(-i * .42f, -i * .1f, 0))
                AddFin(mesh, new(-1.5f, 1.02f), new(-1.9f, .95f), new(-1.75f, 1.55f - i * .04f));
        }
    }
}
