using static Mobbi.AirplaneAdventures.SceneBuilding;

namespace Mobbi.AirplaneAdventures;

/// <summary>3D models of the golden stars in the star counter: a plain star, and the final star with the number ten.</summary>
static class PlumpStar
{
    // Z coordinate and thickness of the digits on the star with the number ten.
    const float DigitZ = -.4f;
    const float DigitThickness = .075f;

    static readonly Model model = CreateStar();

    public static readonly Toy Star = CreateProp("Star", mesh => mesh.AddModel(model));

    public static readonly Toy StarWithTen = CreateProp("Star of ten", mesh =>
    {
        mesh.AddModel(model);
        mesh.Paint = Palette.Berry;
        AddDigitOne(mesh);
        AddDigitZero(mesh);
    });

    static Model CreateStar()
    {
        var star = Sdf.Ellipsoid(.6f, .6f, .66f);
        foreach (var direction in Angle.Directions(5, startAngle: 90))
            star = star.UnionWith(.08f, Sdf.Capsule(default, new(.92f * direction, 0), radius: .54f, endRadius: .16f));
        return ShapeMesher.Build(star, Palette.Honey.WithGloss(1), [], cellSize: .035f).Scaled(1, 1, .58f);
    }

    static void AddDigitOne(MeshBuilder mesh)
    {
        Vector3 top = new(-.24f, .3f, DigitZ);
        mesh.AddTube(DigitThickness, segments: 8, new(-.24f, -.28f, DigitZ), top);
        mesh.AddTube(DigitThickness, segments: 8, top, new(-.39f, .17f, DigitZ));
    }

    static void AddDigitZero(MeshBuilder mesh)
    {
        const int Points = 17;
        var ellipse = Enumerable.Range(0, Points)
            .Select(static i => new Vector3(Angle.Direction(i * 360f / (Points - 1)) * new Vector2(.17f, .29f), DigitZ).Add(x: .2f));
        mesh.AddTube(DigitThickness, segments: 8, [.. ellipse]);
    }
}
