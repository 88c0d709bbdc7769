using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of a cupcake.</summary>
static class CupcakeModel
{
    /// <summary>Creates a cupcake in a paper case, with the given number of bites taken out.</summary>
    public static Model Create(Colour paper, Colour icing, int bites)
    {
        const float RingSpacing = .32f;
        var rings = Enumerable.Range(0, 4).Select(i =>
            Sdf.Torus(radius: .66f - i * .2f, tubeRadius: .34f - i * .03f).At(0, 1.22f + i * RingSpacing, 0));
        var core = Sdf.Ellipsoid(.8f, .55f, .8f).At(0, 1.35f, 0);
        var tip = Sdf.Capsule(new(0, 1.9f, 0), new(0, 2.5f, 0), radius: .3f, endRadius: .06f);
        var swirl = Sdf.SmoothUnion(blendDistance: .1f, [.. rings, core, tip]);
        FoodPart cream = new(swirl, icing.WithGloss(.6f), SpongeCake.WithGloss(.15f), CellSize: .08f);
        var eaten = Bites.FromBall(bites, centre: new(0, 1.6f, 0), halfSize: new(.95f, .9f, .95f));
        return FoodModel.Create([cream], eaten, DrawCaseAndDecoration);

        void DrawCaseAndDecoration(MeshBuilder mesh)
        {
            DrawPaperCase(mesh, paper);
            if (bites > 0) return;
            DrawSprinkles(mesh, swirl);
            mesh.SetPaint(Palette.Poppy).AddSphere(new(0, 2.62f, 0), radius: .22f, detail: 5);
        }
    }

    static void DrawPaperCase(MeshBuilder mesh, Colour paper)
    {
        mesh.SetPaint(paper.WithGloss(.2f))
            .AddTaperedCylinder(bottomRadius: .64f, topRadius: .94f, height: 1.04f, edgeRadius: .04f, segments: 26);
        if (mesh.Level == DetailLevel.Far) return;
        mesh.SetPaint(paper.Mix(Palette.Milk, .4f).WithGloss(.2f));
        int folds = mesh.GetStepCount(20, min: 10);
        foreach (var direction in Angle.Directions(folds))
            mesh.AddTube(radius: .05f, segments: 5, direction.AtRadius(.64f, .06f), direction.AtRadius(.92f, 1));
    }

    /// <summary>Adds coloured sprinkles on the icing to the mesh.</summary>
    /// <param name="surface">Shape of the icing.</param>
    static void DrawSprinkles(MeshBuilder mesh, Shape surface)
    {
        if (mesh.Level == DetailLevel.Far) return;
        Colour[] colours = [Palette.Sky, Palette.Honey, Palette.Poppy, Palette.Lime];
        foreach (var (i, direction) in Sdf.PointsOnSphere(26, minHeight: .05f).Index())
        {
            mesh.Paint = colours[i % colours.Length];
            var position = surface.FindSurfacePoint(new(0, 1.4f, 0), direction);
            using (mesh.PushTransform(position, yaw: i * 50, roll: i * 40))
                mesh.AddBox(new(.14f, .05f, .05f), edgeRadius: .02f, steps: 1);
        }
    }
}
