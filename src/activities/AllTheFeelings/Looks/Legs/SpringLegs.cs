using static Mobbi.FeelingGood.LegParts;

namespace Mobbi.FeelingGood;

/// <summary>Draws a coil spring for the giant mix-and-match figure, in place of legs.</summary>
static class SpringLegs
{
    public static void Draw(MeshBuilder mesh)
    {
        AddHips(mesh, Palette.Lime);
        AddCoil(mesh);
        AddBase(mesh);
    }

    static void AddCoil(MeshBuilder mesh)
    {
        const int Points = 61;
        var coil = Enumerable.Range(0, Points).Select(static i =>
        {
            var (sin, cos) = MathF.SinCos(i / 60f * 4 * MathF.Tau);
            return new Vector3(.4f * cos, .12f + i / 60f * .56f, .4f * sin);
        });
        mesh.SetPaint(StackedPart.Steel.WithGloss(.7f)).AddTube(radius: .07f, segments: 9, [.. coil]);
    }

    static void AddBase(MeshBuilder mesh) =>
        mesh.SetPaint(Palette.Poppy.WithGloss(.4f)).AddStandingBox(0, 0, .04f, new(1.2f, .14f, .95f), edgeRadius: .06f);
}
