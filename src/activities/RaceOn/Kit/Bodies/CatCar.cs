using static Mobbi.RacingCars.CarBodyDetails;
using static Mobbi.RacingCars.CarBodyShell;
using static Mobbi.RacingCars.CarDimensions;

namespace Mobbi.RacingCars;

/// <summary>3D model of a racing car body shaped like a ginger cat.</summary>
static class CatCar
{
    static readonly Colour catFur = Palette.Carrot.Mix(Palette.Honey, .25f);

    public static Model Create()
    {
        var trunk = Sdf.Ellipsoid(1.05f, .85f, 2.2f).At(0, .6f, -.5f);
        var head = Sdf.Ellipsoid(.98f, .82f, .85f).At(0, .82f, 1.95f);
        var stripes = Sdf.SmoothUnion(0, CreateStripe(halfWidth: .13f, .75f), CreateStripe(halfWidth: .13f, -1.65f),
            CreateStripe(halfWidth: .13f, -2.15f));
        return CreateBody(trunk.UnionWith(.3f, head), catFur, Palette.Blossom, AddCatDetails,
            PaintBelow(.28f, Palette.Milk), new PaintRegion(stripes, new Colour(0xC85A12).WithGloss(1)));
    }

    static void AddCatDetails(MeshBuilder mesh)
    {
        mesh.SetPaint(catFur);
        mesh.ForBothSides(.55f, z => AddEar(mesh, z));
        AddEyes(mesh, new(2.58f, 1.08f, .4f), radius: .26f);
        // Nose.
        mesh.SetPaint(Palette.Blossom).AddSphere(new(2.82f, .82f, 0), new Vector3(.12f, .1f, .15f), detail: 4);
        mesh.SetPaint(Dark);
        mesh.ForBothSides(1, side => AddMouthAndWhiskers(mesh, side));
        AddTail(mesh);
    }

    static void AddEar(MeshBuilder mesh, float z)
    {
        using (mesh.PushTransform(new Vector3(1.8f, 1.4f, z), yaw: 90))
            mesh.AddExtruded(mesh.RoundedOutline(.14f, new(-.36f, 0), new(.36f, 0), new(z * .3f, .78f)), thickness: .3f, edgeRadius: .1f);
    }

    static void AddMouthAndWhiskers(MeshBuilder mesh, float side)
    {
        mesh.AddTube(radius: .04f, segments: 6, new(2.78f, .7f, 0), new(2.76f, .58f, side * .16f), new(2.7f, .64f, side * .3f));
        for (int i = 0; i < 2; i++)
            mesh.AddTube(radius: .03f, segments: 5, new(2.62f, .74f - i * .14f, side * .42f), new(2.5f, .82f - i * .26f, side * 1.15f));
    }

    static void AddTail(MeshBuilder mesh)
    {
        Vector3[] points = [new(-2.45f, .7f, 0), new(-3.1f, 1, 0), new(-3.2f, 1.8f, 0), new(-2.75f, 2.3f, 0)];
        var curve = Splines.CreateCatmullRomCurve(points, mesh.GetStepCount(6, min: 2));
        mesh.SetPaint(catFur).AddTube(14, static t => .24f - .04f * t, curve);
        mesh.SetPaint(Palette.Milk).AddSphere(new(-2.72f, 2.34f, 0), radius: .25f, detail: 5);
    }
}
