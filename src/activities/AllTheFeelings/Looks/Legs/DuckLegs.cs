using static Mobbi.FeelingGood.LegParts;

namespace Mobbi.FeelingGood;

/// <summary>Draws duck legs for the giant mix-and-match figure: two webbed feet.</summary>
static class DuckLegs
{
    public static void Draw(MeshBuilder mesh)
    {
        AddHips(mesh, Palette.Honey);
        AddDuckFeet(mesh);
    }

    static void AddDuckFeet(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Carrot.WithGloss(.4f));
        mesh.ForBothSides(LegX, x =>
        {
            mesh.AddTube(radius: .12f, segments: 9, new(x, .7f, 0), new(x, .1f, 0));
            for (int toe = -1; toe <= 1; toe++)
                mesh.AddTube(9, t => .13f - .03f * t, new(x, .1f, -.05f), new(x + .24f * toe, .1f, .62f));
            mesh.AddSphere(new(x, .07f, .3f), new Vector3(.24f, .06f, .3f), detail: 6);
        });
    }
}
