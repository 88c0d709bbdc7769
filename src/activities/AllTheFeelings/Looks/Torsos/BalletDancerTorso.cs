using static Mobbi.FeelingGood.TorsoParts;

namespace Mobbi.FeelingGood;

/// <summary>Draws a ballet dancer's torso with a tutu for the giant mix-and-match figure.</summary>
static class BalletDancerTorso
{
    public static void Draw(MeshBuilder mesh)
    {
        AddChest(mesh, Palette.Blossom);
        AddTutu(mesh);
        AddTutuTrim(mesh);
        AddArms(mesh, Palette.Blossom, Palette.Milk, new(1.06f, .74f, .1f), new(1.3f, 1.02f, .3f));
    }

    static void AddTutu(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk.Mix(Palette.Blossom, .35f));
        mesh.AddRevolved(new(0, .06f, 0), segments: 34, edgeRadius: .05f,
            new(0, .3f), new(.6f, .28f), new(1.22f, .04f), new(1.24f, .12f), new(.6f, .42f), new(0, .42f));
    }

    static void AddTutuTrim(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Blossom.Mix(Palette.Berry, .25f));
        foreach (var direction in Angle.Directions(16))
            mesh.AddSphere(new(direction.X * 1.2f, .14f, direction.Y * 1.2f), radius: .1f, detail: 5);
    }
}
