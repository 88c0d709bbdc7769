namespace Toybox;

/// <summary>Rendering quality. All levels show the same things, and differ in how smooth edges, shadows and distant models are.</summary>
/// <param name="Samples">Samples per pixel, for smooth edges.</param>
/// <param name="NearMinPixels">Size on the screen from which a model is drawn in its finest detail level, in pixels.</param>
/// <param name="MiddleMinPixels">Size on the screen below which a model is drawn in its coarsest detail level, in pixels.</param>
/// <param name="ShadowMapSize">Width of the shadow map, in pixels.</param>
/// <param name="ShadowSamples">Samples of the shadow map per pixel: 16, 4 or 1.</param>
/// <param name="ShadowInterval">Number of frames between two updates of the shadow map.</param>
/// <param name="HasSmallShadows">Whether small details such as pegs cast shadows too.</param>
/// <param name="OcclusionMapSize">Width of the ambient occlusion map, in pixels.</param>
/// <param name="OcclusionInterval">Number of frames between two updates of the ambient occlusion map.</param>
/// <param name="DecalSize">Width of one cell of a <see cref="SpriteSheet"/>, in pixels.</param>
/// <param name="BatchSize">Number of draw calls between flushes without a graphics card, or 0 with one.</param>
/// <param name="HasDepthOfField">Whether objects far behind and right in front of the play area are slightly blurred.</param>
public sealed record Quality(string Name, int Samples, float NearMinPixels, float MiddleMinPixels, int ShadowMapSize, int ShadowSamples,
    int ShadowInterval, bool HasSmallShadows, int OcclusionMapSize, int OcclusionInterval, int DecalSize, int BatchSize,
    bool HasDepthOfField)
{
    /// <summary>For all graphics cards and newer tablets.</summary>
    public static readonly Quality High = new("high", Samples: 4, NearMinPixels: 60, MiddleMinPixels: 20,
        ShadowMapSize: 1024, ShadowSamples: 16, ShadowInterval: 1, HasSmallShadows: true, OcclusionMapSize: 256, OcclusionInterval: 1,
        DecalSize: 384, BatchSize: 0, HasDepthOfField: true);

    /// <summary>For old tablets and office computers.</summary>
    public static readonly Quality Middle = new("middle", Samples: 4, NearMinPixels: 200, MiddleMinPixels: 40,
        ShadowMapSize: 1024, ShadowSamples: 4, ShadowInterval: 1, HasSmallShadows: false, OcclusionMapSize: 128, OcclusionInterval: 3,
        DecalSize: 256, BatchSize: 0, HasDepthOfField: false);

    /// <summary>For computers without graphics hardware.</summary>
    public static readonly Quality Low = new("low", Samples: 1, NearMinPixels: 1500, MiddleMinPixels: 110,
        ShadowMapSize: 768, ShadowSamples: 1, ShadowInterval: 2, HasSmallShadows: false, OcclusionMapSize: 128, OcclusionInterval: 6,
        DecalSize: 128, BatchSize: 16, HasDepthOfField: false);

    /// <summary>All levels, from the lowest to the highest.</summary>
    public static IReadOnlyList<Quality> All { get; } = [Low, Middle, High];

    /// <summary>Names of the steps in the settings, indexed by <see cref="Index"/>. All steps from 2 on use <see cref="High"/>.</summary>
    public static IReadOnlyList<string> Names { get; } = ["Simplest", "Simple", "Good", "Better", "Fine", "Finest", "Best"];

    const int DefaultIndex = 2;

    static int index = DefaultIndex;

    /// <summary>Raised when <see cref="Index"/> has changed. The next frame is drawn with the new quality.</summary>
    public static event Action? Changed;

    /// <summary>Step that is selected in the settings, as an index of <see cref="Names"/>.</summary>
    public static int Index
    {
        get => index;
        set
        {
            int newIndex = Math.Clamp(value, 0, Names.Count - 1);
            if (newIndex == index) return;
            index = newIndex;
            Changed?.Invoke();
        }
    }

    /// <summary>The quality that is selected in the settings, but no higher than <see cref="Limit"/>.</summary>
    public static Quality Current
    {
        get
        {
            var selected = All[Math.Min(index, All.Count - 1)];
            if (Limit is not { } limit) return selected;
            bool exceedsLimit = limit == Low || limit == Middle && selected == High;
            return exceedsLimit ? limit : selected;
        }
    }

    /// <summary>Highest quality that the machine can draw fast enough, or null if it has not been measured.</summary>
    public static Quality? Limit { get; set; }

    internal static void Reset()
    {
        Index = DefaultIndex;
        Limit = null;
    }

    /// <summary>
    /// Returns the detail level of a model with a certain size on the screen, and the progress of its fade to the next coarser level, from
    /// 0 to 1. A fade of 1 never occurs: then the coarser level is returned.
    /// </summary>
    public (DetailLevel Level, float Fade) DetailLevelFor(float pixels)
    {
        // Sizes over which two levels fade into each other, as a fraction of the size where they change.
        const float FadeRange = .08f;
        for (var level = DetailLevel.Near; level < DetailLevel.Far; level++)
        {
            float minPixels = level == DetailLevel.Near ? NearMinPixels : MiddleMinPixels;
            float fade = (minPixels - pixels) / (minPixels * FadeRange);
            if (fade < 1) return (level, MathF.Max(fade, 0));
        }
        return (DetailLevel.Far, 0);
    }
}
