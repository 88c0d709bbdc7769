using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of an iced biscuit in the shape of a star, heart or flower.</summary>
static class ShapedBiscuitModel
{
    /// <summary>Adds an iced biscuit in the given shape to the mesh.</summary>
    /// <param name="shape">Outline of the biscuit: a star, heart or flower.</param>
    public static void Draw(MeshBuilder mesh, Colour icing, BiscuitShape shape)
    {
        Outline CreateOutline(float size) => shape switch
        {
            BiscuitShape.Star => Symbols.CreateStar(mesh, size),
            BiscuitShape.Heart => Symbols.CreateHeart(mesh, size * .9f),
            _ => Garden.CreatePetals(mesh, 6, size * .5f, size),
        };
        mesh.SetPaint(GoldenCrust.WithGloss(.2f)).AddFlatPlate(new(0, .12f, 0), CreateOutline(1), thickness: .24f, edgeRadius: .1f);
        mesh.SetPaint(icing).AddFlatPlate(new(0, .25f, 0), CreateOutline(.8f), thickness: .12f, edgeRadius: .055f);
        mesh.SetPaint(Palette.Milk);
        if (mesh.Level != DetailLevel.Far)
            foreach (var direction in Angle.Directions(5, startAngle: 90))
                mesh.AddSphere(direction.AtRadius(.4f, .31f), radius: .06f, detail: 2);
    }
}
