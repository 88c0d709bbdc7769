using static Mobbi.FeelingGood.TorsoParts;

namespace Mobbi.FeelingGood;

/// <summary>Draws a torso in a striped jumper for the giant mix-and-match figure.</summary>
static class StripedJumper
{
    public static void Draw(MeshBuilder mesh)
    {
        AddChest(mesh, Palette.Poppy);
        mesh.SetPaint(Palette.Milk);
        foreach (float y in stackalloc[] { .2f, .52f, .84f }) mesh.AddStandingBox(0, y, 0, new(1.44f, .14f, .86f), edgeRadius: .06f);
        AddArms(mesh, Palette.Poppy, Palette.Milk, new(1.02f, .5f, .05f), new(1.16f, .1f, .2f));
    }
}
