using static Mobbi.RacingCars.CarBodyDetails;
using static Mobbi.RacingCars.CarBodyShell;

namespace Mobbi.RacingCars;

/// <summary>3D model of a racing car body shaped like a lace-up trainer.</summary>
static class ShoeCar
{
    public static Model Create()
    {
        var sole = Sdf.Box(1, .55f, 2.7f, cornerRadius: .5f).At(0, .5f, 0);
        var toe = Sdf.Ellipsoid(1, .8f, 1.2f).At(0, .65f, 1.55f);
        var heel = Sdf.Box(1, .95f, 1.25f, cornerRadius: .5f).At(0, .9f, -1.4f);
        var toeCap = new PaintRegion(Sdf.Sphere(1.25f).At(0, .2f, 2.85f), Palette.Milk.WithGloss(1));
        return CreateBody(sole.UnionWith(.45f, toe, heel), Palette.Ocean, Palette.Carrot, AddShoeDetails,
            PaintBelow(.26f, Palette.Milk), toeCap);
    }

    static void AddShoeDetails(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk);
        for (int i = 0; i < 3; i++) AddLace(mesh, .72f + i * .42f, 1.42f - i * .04f);
        AddBow(mesh);
        mesh.SetPaint(Palette.Honey);
        mesh.DrawOnBothSides(x: -1.55f, y: .85f, width: 2.06f,
            static sign => sign.AddExtruded(Symbols.CreateStar(sign, radius: .44f), thickness: .1f, edgeRadius: .04f));
    }

    static void AddLace(MeshBuilder mesh, float x, float y) => mesh.AddTube(radius: .09f, segments: 8, new(x, y - .32f, -.72f),
        new(x + .08f, y, -.3f), new(x + .08f, y, .3f), new(x, y - .32f, .72f));

    static void AddBow(MeshBuilder mesh) => mesh.ForBothSides(1, side => mesh.AddTube(radius: .08f, segments: 8,
        new(.6f, 1.52f, 0), new(.55f, 1.95f, side * .5f), new(.62f, 1.62f, side * .72f), new(.6f, 1.5f, 0)));
}
