namespace Toybox.Toys.Effects;

/// <summary>Coloured bands of a <see cref="RainbowTrail"/>, which extend along the negative x axis of their parent.</summary>
sealed class RainbowBands(SceneObject parent)
{
    const int PointCount = 40;

    /// <summary>Curvature of the rainbow's far end. Larger values shorten the outer bands.</summary>
    const float EndCurvature = .4f;

    /// <summary>Width of a band, relative to the distance between neighbouring bands.</summary>
    const float BandOverlap = 1.45f;

    /// <summary>
    /// Exponential rate at which the rainbow widens with the distance from the vehicle. The distance is measured in rainbow widths.
    /// </summary>
    const float SpreadRate = 1.6f;

    /// <summary>Amplitude of the ripples at the end of the rainbow, relative to its width.</summary>
    const float RippleAmplitude = .13f;

    /// <summary>Phase difference between two points of a ripple that are one rainbow width apart, in radians.</summary>
    const float RipplePhasePerWidth = 2.2f;

    static readonly RgbaColour[] colours =
        [new Colour(0xF0483E), new Colour(0xFF9A1F), Palette.Honey, Palette.Lime, new Colour(0x3FA9F5), new Colour(0x9160D0)];
    static readonly KeyframeCurve roundEnd = KeyframeCurve.Linear((0, .6f), (.15f, 1), (.965f, 1), (1, .55f));

    readonly LineRenderer[] bands = [.. colours.Select(colour => parent.AddChild("Band").Add<LineRenderer>(line =>
    {
        line.Colour = colour;
        line.Count = PointCount;
        line.WidthCurve = roundEnd;
        line.IsTube = true;
        line.IsEnabled = false;
        line.UsesWorldSpace = false;
    }))];

    /// <summary>Shows the bands with the given length and width, in local units.</summary>
    /// <param name="ripplePhase">Phase of the ripples that run along the bands, in radians.</param>
    public void Show(float length, float width, float ripplePhase)
    {
        for (int i = 0; i < bands.Length; i++)
        {
            bands[i].IsEnabled = true;
            PlaceBand(bands[i], across: .5f - (i + .5f) / bands.Length, length, width, ripplePhase);
        }
    }

    public void Hide()
    {
        foreach (var band in bands) band.IsEnabled = false;
    }

    /// <summary>Sets the points of a band, from the vehicle to the end of the rainbow.</summary>
    /// <param name="across">Position of the band across the rainbow, from -0.5 to 0.5.</param>
    void PlaceBand(LineRenderer band, float across, float length, float width, float ripplePhase)
    {
        float bandLength = length * (1 - EndCurvature * across * across);
        band.Width = BandOverlap * width / bands.Length * parent.Transform.Scale.Y;
        for (int point = 0; point < PointCount; point++)
        {
            // The rainbow is straight and half as wide near the vehicle, and has its full width and ripples farther away.
            float distance = bandLength * point / (PointCount - 1);
            float spread = 1 - MathF.Exp(-SpreadRate * distance / width);
            float widthFraction = .5f + .5f * spread;
            float ripple = RippleAmplitude * spread * MathF.Sin(RipplePhasePerWidth * distance / width - ripplePhase);
            band[point] = new(-distance, width * (across * widthFraction + ripple), 0);
        }
    }
}
