using static Mobbi.RacingCars.BrickHeadModel;

namespace Mobbi.RacingCars;

/// <summary>3D models of the drivers' heads, each with its own helmet design.</summary>
static class Helmets
{
    public static Model Create(Colour colour, Colour trimColour, Action<MeshBuilder> addDecoration) => BrickHeadModel.Create(mesh =>
    {
        // Top and back of the helmet.
        mesh.SetPaint(colour.WithGloss(1)).AddStandingBox(0, Height - .3f, .06f, new(1.74f, .44f, 1.6f), edgeRadius: .2f, steps: 3);
        mesh.AddStandingBox(0, .12f, .42f, new(1.74f, Height - .1f, .9f), edgeRadius: .22f, steps: 2);
        // Visor.
        mesh.SetPaint(trimColour).AddBox(0, Height - .27f, -.68f, new(1.5f, .1f, .22f), edgeRadius: .04f, steps: 1);
        AddPegs(mesh, Height + .12f, trimColour);
        addDecoration(mesh);
    });

    public static void AddStripe(MeshBuilder mesh) =>
        mesh.SetPaint(Palette.Milk).AddBox(0, Height + .13f, -.02f, new(.4f, .1f, 1.5f), edgeRadius: .04f, steps: 1);

    public static void AddStar(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey);
        using (mesh.PushTransform(0, Height - .02f, -.86f))
            mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .24f), thickness: .1f, edgeRadius: .04f);
    }

    public static void AddEars(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey);
        mesh.ForBothSides(.5f, x =>
        {
            using (mesh.PushTransform(new Vector3(x, Height + .1f, -.25f), roll: x * -20))
                mesh.AddExtruded(mesh.RoundedOutline(.09f, new(-.28f, 0), new(.28f, 0), new(0, .6f)), thickness: .26f, edgeRadius: .08f);
        });
    }
}
