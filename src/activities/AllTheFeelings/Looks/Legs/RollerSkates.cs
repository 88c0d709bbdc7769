using static Mobbi.FeelingGood.LegParts;

namespace Mobbi.FeelingGood;

/// <summary>Draws legs in trousers and roller skates for the giant mix-and-match figure.</summary>
static class RollerSkates
{
    public static void Draw(MeshBuilder mesh)
    {
        AddTrousers(mesh, Palette.Plum, Palette.Milk, soleHeight: .2f);
        mesh.ForBothSides(LegX, x =>
        {
            foreach (float z in stackalloc[] { -.14f, .34f })
                AddWheel(mesh, new(x, .13f, z), radius: .13f, width: .42f, Palette.Honey);
        });
    }
}
