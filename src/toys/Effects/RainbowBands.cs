namespace Toybox.Toys.Effects;

/// <summary>Coloured bands of a <see cref="RainbowTrail"/>, extending along the negative x axis of their parent.</summary>
sealed class RainbowBands(SceneObject parent)
{
    const int PointCount = 40;

    /// <summary>Curvature of the trail's far end. Larger values shorten the outer bands.</summary>
    const float EndCurvature = .4f;

    /// <summary>Width of a band, relative to the spacing of the bands. Above 1, the bands overlap.</summary>
    const float BandOverlap = 1.45f;

    /// <summary>Exponential rate at which the trail widens behind the vehicle, per trail width of distance.</summary>
    const float SpreadRate = 1.6f;

    /// <summary>Maximum ripple amplitude, as a fraction of the trail's width. Reached far behind the vehicle.</summary>
    const float RippleAmplitude = .13f;

    /// <summary>Phase shift of the ripples per trail width of distance, in radians.</summary>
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

    /// <summary>Shows the bands at the given length and width, in local units.</summary>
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

    /// <summary>Sets the line points of a band, from the vehicle to the far end.</summary>
    /// <param name="across">Position of the band across the trail, from -0.5 to 0.5.</param>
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
