namespace Toybox.Toys.People;

/// <summary>Torso shape of a type of figure. Clothes are fitted to it.</summary>
/// <param name="Shape">Shape of the torso, relative to the hips. Clothes are sections of this shape.</param>
/// <param name="ClothesScale">Scale of the clothes, relative to those for the <see cref="Slim"/> torso.</param>
/// <param name="FitSkirt">Resizes a skirt modelled for the <see cref="Slim"/> torso to fit this torso.</param>
sealed record TorsoForm(Shape Shape, Vector3 ClothesScale, Func<Skirt, Skirt> FitSkirt)
{
    /// <summary>Torso of a small figure.</summary>
    public static readonly TorsoForm Slim = new(
        Sdf.Box(.62f, .78f, .46f, cornerRadius: .32f).Tapered(bottom: -.7f, bottomScale: 1.02f, top: .7f, topScale: .80f).At(0, .50f, 0),
        ClothesScale: Vector3.One,
        FitSkirt: static skirt => skirt);

    public static readonly TorsoForm Round = new(
        Sdf.Ellipsoid(RoundFigureBuilder.HalfWidth, RoundFigureBuilder.Height, .70f)
            .Tapered(bottom: -RoundFigureBuilder.Height * .4f, bottomScale: 1.06f,
                top: RoundFigureBuilder.Height, topScale: RoundFigureBuilder.ShoulderTaper)
            .At(0, RoundFigureBuilder.Height * .76f, 0),
        ClothesScale: new(1.30f, 1.13f, 1.52f),
        FitSkirt: static skirt => skirt.FitRoundFigure());

    /// <summary>Scales a shape modelled for the <see cref="Slim"/> torso, such as a belt, to fit this torso.</summary>
    public Shape Fit(Shape region) =>
        ClothesScale == Vector3.One ? region : region.Scaled(ClothesScale.X, ClothesScale.Y, ClothesScale.Z);
}
