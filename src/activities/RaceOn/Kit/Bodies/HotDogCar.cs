using static Mobbi.RacingCars.CarBodyDetails;
using static Mobbi.RacingCars.CarBodyShell;

namespace Mobbi.RacingCars;

/// <summary>3D model of a racing car body shaped like a hot dog with mustard.</summary>
static class HotDogCar
{
    public static Model Create()
    {
        var bun = Sdf.Box(1.06f, .55f, 2.35f, cornerRadius: .55f).At(0, .5f, 0);
        return CreateBody(bun, new(0xE8AC5C), Palette.Cocoa, AddHotDogDetails, PaintBelow(height: .3f, new(0xD08A40), gloss: .6f));
    }

    static void AddHotDogDetails(MeshBuilder mesh)
    {
        AddSausage(mesh);
        AddMustard(mesh);
        mesh.SetPaint(Palette.Lime);
        mesh.ForBothSides(.62f, z => AddGherkin(mesh, z));
    }

    // The cockpit divides the sausage into two halves.
    static void AddSausage(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0xC8553A).WithGloss(1));
        mesh.AddTube(segments: 18, GetSausageRadius, new(.55f, 1.05f, 0), new(1.6f, 1.05f, 0), new(2.95f, 1.18f, 0));
        mesh.AddTube(segments: 18, GetSausageRadius, new(-1.35f, 1.05f, 0), new(-2, 1.05f, 0), new(-2.95f, 1.18f, 0));
    }

    static float GetSausageRadius(float t) => .5f * MathF.Sqrt(MathF.Max(1 - MathF.Pow(2 * t - 1, 8), .05f));

    static void AddMustard(MeshBuilder mesh)
    {
        var zigzag = new Vector3[9];
        for (int i = 0; i < zigzag.Length; i++) zigzag[i] = new(.85f + i * .24f, 1.56f + .002f * i * i, i % 2 * .44f - .22f);
        mesh.SetPaint(Palette.Honey.WithGloss(1));
        mesh.AddTube(radius: .09f, segments: 8, Splines.CreateCatmullRomCurve(zigzag, mesh.GetStepCount(4, min: 2)));
    }

    static void AddGherkin(MeshBuilder mesh, float z) =>
        mesh.AddMetaballs([new(1, .98f, z, .2f), new(1.45f, 1.02f, z, .22f), new(1.9f, .98f, z, .2f)], blendDistance: .2f, detail: 5);
}
