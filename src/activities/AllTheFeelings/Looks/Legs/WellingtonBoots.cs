using static Mobbi.FeelingGood.LegParts;

namespace Mobbi.FeelingGood;

/// <summary>Draws legs with bare knees and wellington boots for the giant mix-and-match figure.</summary>
static class WellingtonBoots
{
    public static void Draw(MeshBuilder mesh)
    {
        AddHips(mesh, Palette.Sky);
        AddBareKnees(mesh);
        AddWellingtons(mesh);
    }

    static void AddBareKnees(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0xE0A070).WithGloss(.2f));
        mesh.ForBothSides(.33f, x => mesh.AddTube(radius: .17f, segments: 10, new(x, .75f, 0), new(x, .3f, 0)));
    }

    static void AddWellingtons(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey.WithGloss(.6f));
        mesh.ForBothSides(.33f, x =>
        {
            mesh.AddRevolved(new(x, .02f, 0), segments: 18, edgeRadius: .05f, new(0, 0), new(.27f, 0), new(.29f, .5f), new(0, .5f));
            mesh.AddSphere(new(x, .15f, .24f), new Vector3(.27f, .17f, .36f), detail: 7);
        });
    }
}
