namespace Toybox.Toys.Playthings;

/// <summary>3D model of a carved pumpkin lantern (jack-o'-lantern) with a glowing grin.</summary>
static class PumpkinLanternModel
{
    /// <summary>Creates the model of a carved pumpkin lantern with a glowing grin.</summary>
    public static Model Create()
    {
        var eye = CreateEye();
        var grin = CreateGrin();
        Paint candlelight = Palette.Honey.WithGlow(1);
        var pumpkin = ShapeMesher.Build(CreateSkin(), Palette.Carrot.WithGloss(.6f),
            [
                new(eye.At(-.34f, .82f, 0), candlelight), new(eye.At(.34f, .82f, 0), candlelight),
                new(grin.At(0, .68f, 0), candlelight),
            ],
            cellSize: .06f);
        return Model.Create(mesh =>
        {
            mesh.AddModel(pumpkin);
            mesh.SetPaint(Palette.Leaf).AddTaperedTube(startRadius: .13f, endRadius: .09f, segments: 10,
                new(0, 1.05f, 0), new(.03f, 1.3f, 0), new(.2f, 1.5f, 0));
        });

        static Shape CreateSkin()
        {
            var ribs = GroundPlan.PointsOnCircle(9, radius: .5f, y: .62f, startAngle: 10).Select(Sdf.Ellipsoid(.52f, .62f, .52f).At);
            return Sdf.SmoothUnion(blendDistance: .09f, [.. ribs]);
        }

        // Creates a triangular prism that cuts an eye into the front of the pumpkin.
        static Shape CreateEye() => Sdf.HalfSpace(Vector3.UnitZ, height: 0)
            .IntersectedWith(blendDistance: 0, Sdf.Above(-.1f))
            .IntersectedWith(blendDistance: 0, Sdf.HalfSpace(new(.85f, .5f, 0), height: .12f))
            .IntersectedWith(blendDistance: 0, Sdf.HalfSpace(new(-.85f, .5f, 0), height: .12f));

        static Shape CreateGrin()
        {
            var mouth = Sdf.Cylinder(radius: .52f, halfHeight: 2, cornerRadius: .01f).Rotated(x: 90).At(0, .1f, -1);
            var upperLip = Sdf.Cylinder(radius: .6f, halfHeight: 4, cornerRadius: .01f).Rotated(x: 90).At(0, .36f, 0);
            var upperTooth = Sdf.Box(.07f, .09f, 4, cornerRadius: .01f).At(0, -.2f, 0);
            var lowerTooth = Sdf.Box(.06f, .07f, 4, cornerRadius: .01f);
            return mouth.SubtractedBy(blendDistance: 0, upperLip).SubtractedBy(blendDistance: 0, upperTooth)
                .SubtractedBy(blendDistance: 0, lowerTooth.At(.2f, -.36f, 0)).SubtractedBy(blendDistance: 0, lowerTooth.At(-.2f, -.36f, 0));
        }
    }
}
