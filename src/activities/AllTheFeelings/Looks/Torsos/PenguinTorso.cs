using static Mobbi.FeelingGood.TorsoParts;

namespace Mobbi.FeelingGood;

/// <summary>Draws a penguin's torso with a bow tie for the giant mix-and-match figure.</summary>
static class PenguinTorso
{
    public static void Draw(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night.WithGloss(.3f)).AddSphere(new(0, .54f, 0), new Vector3(.76f, .58f, .52f), detail: 10);
        mesh.SetPaint(Palette.Milk).AddSphere(new(0, .44f, .07f), new Vector3(.66f, .49f, .52f), detail: 10);
        AddBowTie(mesh);
        AddFlippers(mesh);
    }

    static void AddBowTie(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy.WithGloss(.4f));
        mesh.ForBothSides(.19f, x => mesh.AddSphere(new(x, .93f, .47f), new Vector3(.19f, .14f, .09f), detail: 6));
        mesh.AddSphere(new(0, .93f, .5f), radius: .09f, detail: 5);
    }

    static void AddFlippers(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night.WithGloss(.3f));
        mesh.ForBothSides(1, side =>
            mesh.AddTube(9, static t => .2f - .1f * t,
                new(side * .62f, .86f, 0), new(side * .98f, .6f, .02f), new(side * 1.3f, .46f, .05f)));
    }
}
