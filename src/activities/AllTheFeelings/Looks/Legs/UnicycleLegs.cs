using static Mobbi.FeelingGood.LegParts;

namespace Mobbi.FeelingGood;

/// <summary>Draws a unicycle for the giant mix-and-match figure, in place of legs.</summary>
static class UnicycleLegs
{
    public static void Draw(MeshBuilder mesh)
    {
        AddHips(mesh, StackedPart.RobotBlue);
        mesh.SetPaint(StackedPart.Steel.WithGloss(.6f));
        mesh.ForBothSides(.36f, x => mesh.AddTube(radius: .08f, segments: 8, new(x, .75f, 0), new(x, .4f, 0)));
        AddWheel(mesh, new(0, .4f, 0), radius: .4f, width: .5f, Palette.Poppy);
    }
}
