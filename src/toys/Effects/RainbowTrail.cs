namespace Toybox.Toys.Effects;

/// <summary>
/// Component for a rainbow with stars and glitter that trails behind a vehicle. The trail extends along the negative x axis of its object.
/// </summary>
/// <example section="Vehicles and rides" seen="FoodFun/Delivery"/>
public class RainbowTrail : Component
{
    const int PointCount = 40;

    /// <summary>Visible fraction of the length of an extended rainbow trail.</summary>
    const float DefaultVisibleFraction = .6f;

    /// <summary>Curvature of the rainbow trail's end. The larger it is, the shorter are the outer bands.</summary>
    const float EndCurvature = .4f;

    /// <summary>Width of a band, relative to the distance between neighbouring bands.</summary>
    const float BandOverlap = 1.45f;

    /// <summary>
    /// Exponential rate at which the rainbow trail widens with the distance from the vehicle. The distance is measured in trail widths.
    /// </summary>
    const float SpreadRate = 1.6f;

    /// <summary>Amplitude of the waves at the end of the rainbow trail, relative to its width.</summary>
    const float WaveAmplitude = .13f;

    /// <summary>Phase difference between two points of a wave that are one trail width apart, in radians.</summary>
    const float WavePhasePerWidth = 2.2f;

    static readonly RgbaColour[] colours =
        [new Colour(0xF0483E), new Colour(0xFF9A1F), Palette.Honey, Palette.Lime, new Colour(0x3FA9F5), new Colour(0x9160D0)];
    static readonly KeyframeCurve roundEnd = KeyframeCurve.Linear((0, .6f), (.15f, 1), (.965f, 1), (1, .55f));

    /// <summary>Length of the fully extended rainbow trail, in local units.</summary>
    public float length = 10;

    /// <summary>Width of the rainbow trail, in local units.</summary>
    public float width = 1.5f;

    /// <summary>Number of glitter particles that the rainbow trail emits per second.</summary>
    public float glitterRate = 9;

    LineRenderer[] bands = [];
    ParticleSystem[] sparkles = [];
    Coroutine? animation;
    float wavePhase;

    /// <summary>Visible fraction of the rainbow trail's length, from 0 to 1.</summary>
    public float VisibleFraction { get; private set; }

    public bool IsShown => animation is { IsRunning: true } || VisibleFraction > 0;

    /// <summary>Extends the rainbow trail, which stays visible until <see cref="Hide"/> is called.</summary>
    /// <param name="extent">Visible fraction of the length.</param>
    /// <param name="waveHeight">Amplitude by which the visible fraction oscillates once the trail is extended.</param>
    public void Show(float seconds, float extent = DefaultVisibleFraction, float waveHeight = 0)
    {
        float from = VisibleFraction;
        AnimateVisibleFraction(seconds, progress => float.Lerp(from, extent, progress),
            () => animation = RunCoroutine(Wave(extent, waveHeight)));
        SetSparkling(true);
    }

    public void Hide(float seconds)
    {
        float from = VisibleFraction;
        AnimateVisibleFraction(seconds, progress => from * (1 - progress), onComplete: null);
        SetSparkling(false);
    }

    /// <summary>Extends the rainbow trail, keeps it for a while and retracts it. The durations are in seconds.</summary>
    public void Play(float growSeconds, float holdSeconds, float shrinkSeconds, float extent = DefaultVisibleFraction)
    {
        float from = VisibleFraction;
        float seconds = growSeconds + holdSeconds;
        AnimateVisibleFraction(seconds, progress => float.Lerp(from, extent, MathF.Min(progress * seconds / growSeconds, 1)),
            () => Hide(shrinkSeconds));
        SetSparkling(true);
    }

    /// <summary>Removes the rainbow trail at once, without an animation.</summary>
    public void Clear()
    {
        animation?.Stop();
        VisibleFraction = 0;
        foreach (var band in bands) band.IsEnabled = false;
        foreach (var particles in sparkles) particles.Stop(clear: true);
    }

    protected override void OnCreated()
    {
        // A copied object already has the bands.
        if (bands.Length > 0) return;
        bands = [.. colours.Select(colour => Object.AddChild("Band").Add<LineRenderer>(line =>
        {
            line.Colour = colour;
            line.Count = PointCount;
            line.WidthCurve = roundEnd;
            line.IsTube = true;
            line.IsEnabled = false;
            line.UsesWorldSpace = false;
        }))];
        sparkles = [AddSparkles(FireworkEffects.Star, Palette.Honey), AddSparkles(FireworkEffects.Twinkle, RgbaColour.White)];
    }

    protected override void OnDisabled() => Clear();

    protected override void OnLateUpdate()
    {
        wavePhase += Time.Delta * 9;
        for (int i = 0; i < bands.Length; i++)
        {
            bands[i].IsEnabled = VisibleFraction > 0;
            if (VisibleFraction > 0) PlaceBand(bands[i], .5f - (i + .5f) / bands.Length);
        }
    }

    /// <summary>Sets the points of a band of the rainbow trail, from the vehicle to the end of the trail.</summary>
    /// <param name="across">Position of the band across the trail, from -0.5 to 0.5.</param>
    void PlaceBand(LineRenderer band, float across)
    {
        float bandLength = length * VisibleFraction * (1 - EndCurvature * across * across);
        band.Width = BandOverlap * width / bands.Length * Transform.Scale.Y;
        for (int point = 0; point < PointCount; point++)
        {
            // The rainbow trail is straight and half as wide near the vehicle, and has its full width and waves farther away.
            float distance = bandLength * point / (PointCount - 1);
            float spread = 1 - MathF.Exp(-SpreadRate * distance / width);
            float widthFraction = .5f + .5f * spread;
            float wave = WaveAmplitude * spread * MathF.Sin(WavePhasePerWidth * distance / width - wavePhase);
            band[point] = new(-distance, width * (across * widthFraction + wave), 0);
        }
    }

    ParticleSystem AddSparkles(Texture texture, RgbaColour colour) =>
        Object.AddChild("Sparkles", angles: new(0, -90, 0)).Add<ParticleSystem>(particles =>
        {
            particles.Texture = texture;
            particles.StartColourChoices = [colour];
            particles.SimulatesInWorld = false;
            particles.PlaysOnStart = false;
            particles.Rate = 6;
            particles.Shape = EmissionShape.Cone(14, width * .5f);
            particles.Speed = (length * .4f, length * .65f);
            particles.Size = (width * .18f, width * .36f);
            particles.Lifetime = (.9f, 1.3f);
            particles.RotationSpeed = (-180, 180);
            particles.SizeOverLife = KeyframeCurve.Linear((0, 0), (.2f, 1), (.7f, 1), (1, 0));
            particles.SortingOrder = 1;
        });

    void SetSparkling(bool isOn)
    {
        sparkles[^1].Rate = glitterRate;
        foreach (var particles in sparkles)
        {
            if (isOn) particles.Play();
            else particles.Stop();
        }
    }

    void AnimateVisibleFraction(float seconds, Func<float, float> getVisibleFraction, Action? onComplete)
    {
        Over(ref animation, MathF.Max(seconds, Numbers.Epsilon), progress => VisibleFraction = getVisibleFraction(progress),
            onComplete: onComplete);
    }

    IEnumerator<Wait> Wave(float centre, float amplitude)
    {
        for (float time = 0; ; time += Time.Delta)
        {
            VisibleFraction = centre + amplitude * MathF.Sin(4.5f * time);
            yield return Wait.NextFrame;
        }
    }
}
