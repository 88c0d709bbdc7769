namespace Toybox.Toys.Scenery;

/// <summary>3D model of an iceberg with several snow-covered peaks.</summary>
static class Iceberg
{
    static readonly IcePeak[] peaks =
    [
        new(X: -.15f, Z: .4f, Radius: 1.35f, Height: 3.9f, Rotation: 10),
        new(X: -1.7f, Z: .1f, Radius: 1.1f, Height: 2.3f, Rotation: 40),
        new(X: 1.55f, Z: .15f, Radius: 1.15f, Height: 2.9f, Rotation: -20),
        new(X: .45f, Z: -1.15f, Radius: 1, Height: 1.35f, Rotation: 15),
        new(X: -.9f, Z: -1, Radius: .8f, Height: .85f, Rotation: 50),
    ];

    public static Model CreateModel(float size)
    {
        Shape ground = Sdf.Above(-.15f);
        Shape ice = Sdf.SmoothUnion(blendDistance: .12f, [.. peaks.Select(static peak => peak.CreateIce())])
            .IntersectedWith(blendDistance: .05f, ground);
        Shape snow = Sdf.SmoothUnion(blendDistance: 0, [.. peaks.Select(static peak => peak.CreateSnowCap())]);
        Paint icePaint = Palette.Sky.Mix(Palette.Milk, .42f).WithGloss(1);
        return ShapeMesher.Build(ice.Scaled(size, size, size), icePaint, [new(snow.Scaled(size, size, size), SnowAndIce.SnowPaint)]);
    }

    /// <summary>Peak of the iceberg.</summary>
    /// <param name="Rotation">Rotation around the vertical axis, in degrees.</param>
    readonly record struct IcePeak(float X, float Z, float Radius, float Height, float Rotation)
    {
        /// <summary>Creates the shape of the peak, with five steep sides and a slanted top.</summary>
        public Shape CreateIce()
        {
            var slant = Angle.Direction(Rotation * 3);
            var shape = Sdf.HalfSpace(new(slant.X * .45f, 1, slant.Y * .45f), Height * .9f);
            foreach (var direction in Angle.Directions(5, Rotation))
                shape = shape.IntersectedWith(blendDistance: .12f, Sdf.HalfSpace(new(direction.X, .25f, direction.Y), Radius));
            return shape.At(new(X, 0, Z));
        }

        /// <summary>Creates the snow on the upper third of the peak.</summary>
        public Shape CreateSnowCap() => Sdf.Above(Height * .68f).IntersectedWith(blendDistance: 0, CreateIce().Inflated(.04f));
    }
}
