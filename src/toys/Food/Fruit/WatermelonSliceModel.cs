namespace Toybox.Toys.Food;

/// <summary>3D model of a slice of watermelon standing on its rind.</summary>
static class WatermelonSliceModel
{
    /// <summary>Creates the model of a slice of watermelon standing on its rind, with the given number of bites taken out.</summary>
    public static Model Create(int bites)
    {
        const float Radius = 1.5f;
        const int ToothMarksPerBite = 2;
        // Positions of the tooth marks, relative to the middle of the upper edge.
        Vector2[] toothMarks = [new(.55f, .02f), new(.15f, -.08f), new(-.75f, .02f), new(-1.1f, .1f), new(-.3f, -.1f)];

        var shape = CreateUprightDisc(Radius, halfThickness: .32f, cornerRadius: .07f)
            .IntersectedWith(blendDistance: .08f, Sdf.Below(0)).At(0, Radius, 0);
        PaintRegion innerRind = new(CreateUprightDisc(Radius * .9f).At(0, Radius, 0), Palette.Milk.Mix(Palette.Lime, .25f));
        PaintRegion flesh = new(CreateUprightDisc(Radius * .82f).At(0, Radius, 0), Palette.Poppy.WithGloss(.6f));
        FoodPart slice = new(shape, Palette.Leaf, Palette.Poppy.WithGloss(.5f), [innerRind, flesh]);
        var eaten = Bites.Combine(toothMarks.Take(bites * ToothMarksPerBite).Select(CreateToothMark));
        return FoodModel.Create([slice], eaten, DrawSeeds);

        static Shape CreateUprightDisc(float radius, float halfThickness = 1, float cornerRadius = 0) =>
            Sdf.Cylinder(radius, halfThickness, cornerRadius).Rotated(x: 90);

        static Shape CreateToothMark(Vector2 position) =>
            CreateUprightDisc(radius: .36f, halfThickness: 3, cornerRadius: .01f).At(position.X, Radius + position.Y, 0);

        static void DrawSeeds(MeshBuilder mesh)
        {
            if (mesh.Level == DetailLevel.Far) return;
            mesh.SetPaint(Palette.Night);
            foreach (var direction in Angle.DirectionsBetween(205, 335, steps: 5))
                mesh.ForBothSides(.33f, z =>
                    mesh.AddSphere(new(direction.X * Radius * .58f, Radius + direction.Y * Radius * .58f, z),
                        radii: new(.06f, .1f, .03f), detail: 3));
        }
    }
}
