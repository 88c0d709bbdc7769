using static Mobbi.FeelingGood.LegParts;

namespace Mobbi.FeelingGood;

/// <summary>Draws dinosaur legs for the giant mix-and-match figure: two green feet with claws.</summary>
static class DinosaurLegs
{
    public static void Draw(MeshBuilder mesh)
    {
        var green = new Colour(0x4FB06A);
        AddHips(mesh, green);
        AddDinosaurFeet(mesh, green);
        AddClaws(mesh);
        // Belly of the dinosaur.
        mesh.SetPaint(green.Mix(Palette.Honey, .5f)).AddSphere(new(0, .72f, .3f), new Vector3(.42f, .3f, .13f), detail: 6);
    }

    static void AddDinosaurFeet(MeshBuilder mesh, Colour green)
    {
        mesh.SetPaint(green.WithGloss(.3f));
        mesh.ForBothSides(.37f, x =>
        {
            mesh.AddStandingBox(x, .08f, 0, new(.56f, .7f, .62f), edgeRadius: .2f);
            mesh.AddSphere(new(x, .15f, .22f), new Vector3(.34f, .17f, .4f), detail: 7);
        });
    }

    static void AddClaws(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.4f));
        mesh.ForBothSides(.37f, x =>
        {
            for (int claw = -1; claw <= 1; claw++)
                mesh.AddSphere(new(x + .2f * claw, .09f, .58f - .05f * claw * claw), radius: .085f, detail: 5);
        });
    }
}
