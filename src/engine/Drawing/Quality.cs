namespace Toybox;

/// <summary>What a machine can afford. All rungs look alike; they differ in edges and softness.</summary>
/// <param name="Samples">Per pixel, for smooth edges.</param>
/// <param name="NearMinPixels">Pixels from which a toy is drawn in its finest level.</param>
/// <param name="MiddleMinPixels">Pixels below which it is drawn in its coarsest.</param>
/// <param name="ShadowMapSize">Width of the shadow map.</param>
/// <param name="ShadowSamples">Reads of that map for one pixel: 16, 4 or 1.</param>
/// <param name="ShadowInterval">Frames between two drawings of that map.</param>
/// <param name="HasSmallShadows">Pegs and other trimmings throw shadows too.</param>
/// <param name="OcclusionMapSize">Width of the map from above that darkens corners.</param>
/// <param name="OcclusionInterval">The same for the map from above; nobody sees it lag.</param>
/// <param name="DecalSize">Width of a printed picture in pixels.</param>
/// <param name="BatchSize">Shapes handed over at once without a graphics card; 0 with one, which knows better.</param>
/// <param name="HasDepthOfField">A little blur far behind and right in front.</param>
public sealed record Quality(string Name, int Samples, float NearMinPixels, float MiddleMinPixels, int ShadowMapSize, int ShadowSamples,
    int ShadowInterval, bool HasSmallShadows, int OcclusionMapSize, int OcclusionInterval, int DecalSize, int BatchSize,
    bool HasDepthOfField)
{
    /// <summary>Any graphics card or newer tablet.</summary>
    public static readonly Quality High = new("high", Samples: 4, NearMinPixels: 60, MiddleMinPixels: 20,
        ShadowMapSize: 1024, ShadowSamples: 16, ShadowInterval: 1, HasSmallShadows: true, OcclusionMapSize: 256, OcclusionInterval: 1,
        DecalSize: 384, BatchSize: 0, HasDepthOfField: true);

    /// <summary>Old tablets and office machines.</summary>
    public static readonly Quality Middle = new("middle", Samples: 4, NearMinPixels: 200, MiddleMinPixels: 40,
        ShadowMapSize: 1024, ShadowSamples: 4, ShadowInterval: 1, HasSmallShadows: false, OcclusionMapSize: 128, OcclusionInterval: 3,
        DecalSize: 256, BatchSize: 0, HasDepthOfField: false);

    /// <summary>No graphics hardware at all.</summary>
    public static readonly Quality Low = new("low", Samples: 1, NearMinPixels: 1500, MiddleMinPixels: 110,
        ShadowMapSize: 768, ShadowSamples: 1, ShadowInterval: 2, HasSmallShadows: false, OcclusionMapSize: 128, OcclusionInterval: 6,
        DecalSize: 128, BatchSize: 16, HasDepthOfField: false);

    public static IReadOnlyList<Quality> All { get; } = [Low, Middle, High];

    /// <summary>The steps that settings speak of, from 0. From 2 on everything is there.</summary>
    public static IReadOnlyList<string> Names { get; } = ["Simplest", "Simple", "Good", "Better", "Fine", "Finest", "Best"];

    const int DefaultIndex = 2;

    static int index = DefaultIndex;

    /// <summary>Raised when another step was chosen; what draws takes it up with the next frame.</summary>
    public static event Action? Changed;

    /// <summary>The step of <see cref="Names"/> that is drawn with.</summary>
    public static int Index
    {
        get => index;
        set
        {
            int wanted = Math.Clamp(value, 0, Names.Count - 1);
            if (wanted == index) return;
            index = wanted;
            Changed?.Invoke();
        }
    }

    /// <summary>What the settings ask for, as far as the machine can follow.</summary>
    public static Quality Current
    {
        get
        {
            var wanted = All[Math.Min(index, All.Count - 1)];
            return Limit is { } limit && (limit == Low || limit == Middle && wanted == High) ? limit : wanted;
        }
    }

    /// <summary>The most that the machine can do, once somebody has found out.</summary>
    public static Quality? Limit { get; set; }

    internal static void Reset() => (Index, Limit) = (DefaultIndex, null);

    /// <summary>The level for a toy that is so many pixels wide, and how far it has changed to the next coarser one: 0 up to 1.</summary>
    public (DetailLevel Level, float Gone) DetailLevelFor(float pixels)
    {
        const float Band = .08f;
        for (var level = DetailLevel.Near; level < DetailLevel.Far; level++)
        {
            float from = level == DetailLevel.Near ? NearMinPixels : MiddleMinPixels;
            float gone = (from - pixels) / (from * Band);
            if (gone < 1) return (level, MathF.Max(gone, 0));
        }
        return (DetailLevel.Far, 0);
    }
}
