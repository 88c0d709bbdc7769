using static Mobbi.RacingCars.CarBodyDetails;
using static Mobbi.RacingCars.CarBodyShell;

namespace Mobbi.RacingCars;

/// <summary>3D model of a racing car body shaped like a shark.</summary>
static class SharkCar
{
    static readonly Colour sharkSkin = new(0x5C8FC4);

    public static Model Create()
    {
        var trunk = Sdf.Ellipsoid(1, .82f, 2.85f).At(0, .6f, .1f);
        var tail = Sdf.Capsule(new(0, .7f, -2), new(0, 1, -3), radius: .5f, endRadius: .2f);
        return CreateBody(trunk.UnionWith(.35f, tail), sharkSkin, Palette.Night, AddSharkDetails, PaintBelow(.38f, Palette.Milk));
    }

    static void AddSharkDetails(MeshBuilder mesh)
    {
        mesh.SetPaint(sharkSkin);
        // Dorsal fin and tail fin.
        AddFin(mesh, new(-1.45f, 1.05f), new(-2.5f, 1.05f), new(-2.55f, 2.3f));
        AddFin(mesh, new(-2.6f, .9f), new(-3.15f, .85f), new(-3.75f, 2), new(-3.4f, 1.95f));
        mesh.ForBothSides(.92f, z => AddSharkSideFin(mesh, z));
        AddEyes(mesh, new(1.75f, 1.12f, .66f), radius: .27f);
        AddTeeth(mesh, x: 2.1f, y: .36f, sideOffset: .74f, count: 5);
    }

    static void AddSharkSideFin(MeshBuilder mesh, float z)
    {
        using (mesh.PushTransform(new Vector3(.35f, .42f, z), pitch: z > 0 ? 68 : -68))
            AddFin(mesh, new(.45f, 0), new(-.5f, 0), new(-.75f, .95f));
    }
}
