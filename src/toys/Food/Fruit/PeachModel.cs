namespace Toybox.Toys.Food;

/// <summary>3D model of a peach.</summary>
static class PeachModel
{
    /// <summary>Creates the model of a peach, with the given number of bites taken out.</summary>
    public static Model Create(Colour skin, int bites)
    {
        var groove = Sdf.Torus(radius: 1.03f, tubeRadius: .09f).Rotated(z: 90).At(0, .95f, 0)
            .IntersectedWith(blendDistance: 0, Sdf.HalfSpace(Vector3.UnitZ, height: 0));
        var shape = Sdf.Ellipsoid(1, .95f, 1).At(0, .95f, 0)
            .SubtractedBy(blendDistance: .3f, Sdf.Sphere(.2f).At(0, 1.95f, 0))
            .SubtractedBy(blendDistance: .14f, groove);
        FoodPart peach = new(shape, skin.WithGloss(.35f), Palette.Honey.Mix(Palette.Milk, .3f).WithGloss(.5f));
        return FoodModel.Create([peach], Bites.FromBall(bites, centre: new(0, .95f, 0), halfSize: new(1, .95f, 1)), DrawStemAndStone);

        void DrawStemAndStone(MeshBuilder mesh)
        {
            mesh.DrawAt(new(0, 1.8f, 0), FruitStem.Draw);
            if (bites > 0)
                mesh.SetPaint(Palette.Cocoa.Mix(Palette.Carrot, .3f).WithGloss(.2f))
                    .AddSphere(new(.1f, .95f, -.25f), radii: new(.34f, .4f, .34f), detail: 5);
        }
    }
}
