using static Mobbi.FeelingGood.TorsoParts;

namespace Mobbi.FeelingGood;

/// <summary>Draws an astronaut's torso with a control panel for the giant mix-and-match figure.</summary>
static class AstronautTorso
{
    public static void Draw(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.4f)).AddStandingBox(0, 0, 0, new(1.5f, 1.08f, .88f), edgeRadius: .26f);
        mesh.SetPaint(Palette.Carrot.WithGloss(.4f)).AddStandingBox(0, .1f, 0, new(1.54f, .15f, .92f), edgeRadius: .07f);
        AddControlPanel(mesh);
        AddArms(mesh, Palette.Milk, Palette.Carrot, new(1.1f, .6f, .1f), new(1.34f, .9f, .3f), thickness: .21f);
    }

    static void AddControlPanel(MeshBuilder mesh)
    {
        mesh.SetPaint(StackedPart.Steel.WithGloss(.4f)).AddStandingBox(0, .42f, .3f, new(.78f, .42f, .34f), edgeRadius: .08f);
        mesh.SetPaint(Palette.Poppy.WithGloss(.6f)).AddSphere(new(-.2f, .63f, .47f), radius: .09f, detail: 5);
        mesh.SetPaint(Palette.Sky.WithGloss(.6f)).AddSphere(new(.04f, .63f, .47f), radius: .09f, detail: 5);
        mesh.SetPaint(Palette.Honey.WithGloss(.6f)).AddSphere(new(.26f, .63f, .47f), radius: .07f, detail: 5);
    }
}
