namespace Toybox.Toys.Food;

/// <summary>3D model of an ice lolly.</summary>
static class IceLollyModel
{
    /// <summary>Creates the model of a two-coloured ice lolly, with the given number of bites taken out.</summary>
    /// <param name="bottomColour">Colour of the lower part.</param>
    public static Model Create(Colour topColour, Colour bottomColour, int bites)
    {
        var block = Sdf.Box(.72f, 1.15f, .3f, cornerRadius: .28f);
        var roundedEnd = Sdf.Capsule(new(0, -.6f, 0), new(0, .9f, 0), radius: .72f, endRadius: .72f).Scaled(1, 1, .42f);
        var shape = block.UnionWith(blendDistance: .1f, roundedEnd).At(0, 1.9f, 0)
            .SubtractedBy(blendDistance: .1f, CreateGroove(x: -.26f))
            .SubtractedBy(blendDistance: .1f, CreateGroove(x: .26f));
        PaintRegion lowerPart = new(Sdf.Below(1.75f), bottomColour.WithGloss(.8f));
        FoodPart ice = new(shape, topColour.WithGloss(.8f), topColour.Mix(Palette.Milk, .3f).WithGloss(.5f), [lowerPart]);
        var eaten = Bites.FromEnd(bites, direction: -Vector3.UnitY, start: -3.2f, length: .5f, halfWidth: .9f);
        return FoodModel.Create([ice], eaten, DrawStick);

        static Shape CreateGroove(float x) => Sdf.Capsule(new(x, 1.3f, -.42f), new(x, 2.5f, -.42f), radius: .12f, endRadius: .12f);

        static void DrawStick(MeshBuilder mesh) =>
            mesh.SetPaint(Materials.Beech.WithGloss(.3f)).AddBox(0, .45f, 0, size: new(.3f, .9f, .14f), edgeRadius: .06f);
    }
}
