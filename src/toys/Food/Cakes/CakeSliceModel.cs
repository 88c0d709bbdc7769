namespace Toybox.Toys.Food;

/// <summary>Model of a slice of cake.</summary>
static class CakeSliceModel
{
    /// <summary>Creates the model of a slice of cake with its tip towards the camera, with the given number of bites taken out.</summary>
    public static Model Create(Colour sponge, Colour icing, Colour filling, int bites)
    {
        const float TipZ = -1.25f;
        var cakeInsideIcing = Sdf.Cylinder(radius: 2.05f, halfHeight: 3, cornerRadius: 0).At(0, 0, TipZ);
        FoodPart[] parts =
        [
            new(CreateWedge(radius: 2.2f, bottom: 0, top: 1.3f, inset: .04f), sponge.WithGloss(.15f)),
            new(CreateWedge(radius: 2.23f, bottom: .5f, top: .74f), filling.WithGloss(.4f)),
            new(CreateWedge(radius: 2.28f, bottom: 1.2f, top: 1.48f), icing),
            new(CreateWedge(radius: 2.28f, bottom: 0, top: 1.4f).SubtractedBy(.05f, cakeInsideIcing), icing),
        ];
        var eaten = Bites.FromEnd(bites, direction: Vector3.UnitZ, start: -1.2f, length: .4f, halfWidth: .8f);
        return FoodModel.Create(parts, eaten, DrawCreamAndCherry);

        static Shape CreateWedge(float radius, float bottom, float top, float inset = 0) =>
            Sdf.Cylinder(radius, halfHeight: (top - bottom) / 2, cornerRadius: .06f).At(0, (bottom + top) / 2, 0).CutWedge(27, inset)
            .At(0, 0, TipZ);

        static void DrawCreamAndCherry(MeshBuilder mesh)
        {
            mesh.SetPaint(Palette.Milk).AddRevolved(new(0, 1.45f, .55f), segments: 20, edgeRadius: .05f,
                new(0, 0), new(.3f, 0), new(.27f, .16f), new(.1f, .32f), new(0, .36f));
            mesh.SetPaint(Palette.Poppy).AddSphere(new(0, 1.93f, .55f), radius: .21f, detail: 5);
        }
    }

    /// <summary>
    /// Returns a wedge of a round shape, such as a slice of cake. The tip of the wedge is at the centre of the shape, and its rim at the
    /// back.
    /// </summary>
    /// <param name="halfAngle">Half the angle at the tip of the wedge, in degrees.</param>
    /// <param name="inset">Distance by which the cut faces are moved inward.</param>
    /// <param name="rounding">Radius of the edges along the cut.</param>
    public static Shape CutWedge(this Shape cake, float halfAngle, float inset = 0, float rounding = .05f)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(halfAngle));
        return cake.IntersectedWith(rounding, Sdf.HalfSpace(new(cos, 0, -sin), -inset))
            .IntersectedWith(rounding, Sdf.HalfSpace(new(-cos, 0, -sin), -inset));
    }
}
