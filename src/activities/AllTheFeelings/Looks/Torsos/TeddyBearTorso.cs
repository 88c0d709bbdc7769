using static Mobbi.FeelingGood.TorsoParts;

namespace Mobbi.FeelingGood;

/// <summary>Draws a teddy bear's torso with a heart for the giant mix-and-match figure.</summary>
static class TeddyBearTorso
{
    static readonly Colour teddy = new(0xB77B47);

    static readonly Colour fur = new(0xEFC995);

    public static void Draw(MeshBuilder mesh)
    {
        mesh.SetPaint(teddy.WithGloss(.1f)).AddSphere(new(0, .54f, 0), new Vector3(.8f, .6f, .6f), detail: 10);
        mesh.SetPaint(fur).AddSphere(new(0, .48f, .2f), new Vector3(.52f, .42f, .46f), detail: 9);
        AddHeart(mesh);
        AddTeddyArms(mesh);
    }

    static void AddHeart(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy.WithGloss(.4f));
        using (mesh.PushTransform(new Vector3(0, .5f, .64f), pitch: -6))
        {
            using (mesh.PushTransform(Vector3.Zero, roll: 45)) mesh.AddBox(new(.26f, .26f, .12f), edgeRadius: .05f);
            mesh.ForBothSides(.092f, x => mesh.AddSphere(new(x, .092f, 0), new Vector3(.13f, .13f, .06f), detail: 7));
        }
    }

    static void AddTeddyArms(MeshBuilder mesh)
    {
        mesh.SetPaint(teddy.WithGloss(.1f));
        mesh.ForBothSides(1, side =>
            mesh.AddTube(radius: .22f, segments: 11, new(side * .6f, .84f, 0), new(side, .62f, .1f), new(side * 1.08f, .4f, .24f)));
        mesh.SetPaint(fur);
        mesh.ForBothSides(1.08f, x => mesh.AddSphere(new(x, .34f, .3f), radius: .2f, detail: 7));
    }
}
