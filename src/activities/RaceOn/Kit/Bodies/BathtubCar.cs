using static Mobbi.RacingCars.CarBodyDetails;
using static Mobbi.RacingCars.CarBodyShell;

namespace Mobbi.RacingCars;

/// <summary>3D model of a racing car body shaped like a bathtub full of foam, with a rubber duck.</summary>
static class BathtubCar
{
    public static Model Create()
    {
        var tub = Sdf.Box(1.12f, .62f, 2.45f, cornerRadius: .6f).At(0, .55f, 0).Tapered(0, .86f, 1.2f, 1.06f);
        var rim = Sdf.Box(1.25f, .1f, 2.62f, cornerRadius: .1f).At(0, 1.12f, 0);
        return CreateBody(tub.UnionWith(.12f, rim), Palette.Milk, Palette.Sky, AddBathtubDetails, PaintBelow(.62f, Palette.Blossom));
    }

    static void AddBathtubDetails(MeshBuilder mesh)
    {
        var water = Palette.Sky.Mix(Palette.Milk, .35f).WithGloss(1);
        mesh.SetPaint(water).AddStandingBox(1.42f, 1.08f, 0, new(1.75f, .12f, 1.75f), edgeRadius: .06f);
        AddFoam(mesh);
        using (mesh.PushTransform(new Vector3(1.15f, 1.32f, -.12f), yaw: 90, scale: .5f))
            mesh.AddModel(Toy.RubberDuck().Model!);
        AddTaps(mesh);
    }

    static void AddFoam(MeshBuilder mesh)
    {
        (float X, float Y, float Z, float Radius)[] bubbles =
        [
            (2.2f, 1.2f, 0, .36f),
            (2.15f, 1.16f, -.6f, .32f),
            (2.1f, 1.18f, .62f, .34f),
            (1.75f, 1.18f, .8f, .25f),
            (1.7f, 1.16f, -.82f, .27f),
            (1.85f, 1.42f, .35f, .24f),
            (1.9f, 1.4f, -.3f, .26f),
            (.72f, 1.16f, -.75f, .24f),
            (.75f, 1.15f, .75f, .26f),
            (2.42f, .95f, .3f, .24f),
        ];
        mesh.SetPaint(Palette.Milk);
        foreach (var (x, y, z, radius) in bubbles) mesh.AddSphere(new(x, y, z), radius, detail: 5);
    }

    static void AddTaps(MeshBuilder mesh)
    {
        const float TapX = -2.35f;
        const float RimHeight = 1.1f;
        var gold = Palette.Honey.Mix(Palette.Carrot, .25f);
        mesh.SetPaint(gold).AddTube(radius: .13f, segments: 10, new(TapX, RimHeight, 0), new(TapX, 2, 0), new(-2.05f, 2.25f, 0),
            new(-1.72f, 2.05f, 0));
        mesh.ForBothSides(.55f, z =>
        {
            mesh.SetPaint(gold).AddTube(radius: .1f, segments: 8, new(TapX, RimHeight, z), new(TapX, 1.48f, z));
            mesh.SetPaint(z < 0 ? Palette.Poppy : Palette.Ocean).AddSphere(new(TapX, 1.55f, z), radius: .19f, detail: 5);
        });
    }
}
