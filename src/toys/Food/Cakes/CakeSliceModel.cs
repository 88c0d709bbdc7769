namespace Toybox.Toys.Food;

/// <summary>3D model of a slice of cake.</summary>
static class CakeSliceModel
{
    /// <summary>Creates a slice of cake with its tip towards the camera, with the given number of bites taken out.</summary>
    public static Model Create(Colour sponge, Colour icing, Colour filling, int bites)
    {
        const float TipZ = -1.25f;
        const float SpongeRadius = 2.2f, SpongeHeight = 1.3f;
        const float IcingRadius = SpongeRadius + .08f, IcingHeight = SpongeHeight + .18f;
        var cakeInsideIcing = Sdf.Cylinder(SpongeRadius - .15f, halfHeight: 3, cornerRadius: 0).At(0, 0, TipZ);
        var icingOnTop = CreateWedge(IcingRadius, bottom: 1.2f, top: IcingHeight);
        var icingOnRim = CreateWedge(IcingRadius, bottom: 0, top: 1.4f).SubtractedBy(blendDistance: .05f, cakeInsideIcing);
        FoodPart[] parts =
        [
            new(CreateWedge(SpongeRadius, bottom: 0, top: SpongeHeight, inset: .04f), sponge.WithGloss(.15f)),
            new(CreateWedge(SpongeRadius + .03f, bottom: .5f, top: .74f), filling.WithGloss(.4f)),
            new(icingOnTop, icing),
            new(icingOnRim, icing),
        ];
        var eaten = Bites.FromEnd(bites, direction: Vector3.UnitZ, start: -1.2f, length: .4f, halfWidth: .8f);
        return FoodModel.Create(parts, eaten, DrawCreamAndCherry);

        static Shape CreateWedge(float radius, float bottom, float top, float inset = 0)
        {
            var layer = Sdf.Cylinder(radius, halfHeight: (top - bottom) / 2, cornerRadius: .06f).At(0, (bottom + top) / 2, 0);
            return layer.CutWedge(halfAngle: 27, inset).At(0, 0, TipZ);
        }

        static void DrawCreamAndCherry(MeshBuilder mesh)
        {
            const float DecorationZ = .55f;
            mesh.SetPaint(Palette.Milk).AddRevolved(new(0, IcingHeight - .03f, DecorationZ), segments: 20, edgeRadius: .05f,
                new(0, 0), new(.3f, 0), new(.27f, .16f), new(.1f, .32f), new(0, .36f));
            mesh.SetPaint(Palette.Poppy).AddSphere(new(0, 1.93f, DecorationZ), radius: .21f, detail: 5);
        }
    }
}
