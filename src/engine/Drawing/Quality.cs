namespace Toybox;

/// <summary>
/// Rendering quality level. All levels show the same objects, but differ in the quality of edges, shadows and distant models.
/// </summary>
public sealed record Quality
{
    /// <summary>High quality, for all graphics cards and recent tablets.</summary>
    public static readonly Quality High = new()
    {
        Name = "high",
        Rank = 2,
        Samples = 4,
        NearMinPixels = 60,
        MiddleMinPixels = 20,
        ShadowMapSize = 1024,
        ShadowSamples = 16,
        ShadowInterval = 1,
        HasSmallShadows = true,
        OcclusionMapSize = 256,
        OcclusionInterval = 1,
        DecalCellWidth = 384,
        FlushInterval = 0,
        MaxSharpHeight = int.MaxValue,
        HasDepthOfField = true,
    };

    /// <summary>Medium quality, for old tablets and office computers.</summary>
    public static readonly Quality Medium = High with
    {
        Name = "middle",
        Rank = 1,
        NearMinPixels = 200,
        MiddleMinPixels = 40,
        ShadowSamples = 4,
        HasSmallShadows = false,
        OcclusionMapSize = 128,
        OcclusionInterval = 3,
        DecalCellWidth = 256,
        HasDepthOfField = false,
    };

    /// <summary>Low quality, for computers without a graphics card.</summary>
    public static readonly Quality Low = Medium with
    {
        Name = "low",
        Rank = 0,
        Samples = 1,
        NearMinPixels = 1500,
        MiddleMinPixels = 110,
        ShadowMapSize = 768,
        ShadowSamples = 1,
        ShadowInterval = 2,
        OcclusionInterval = 6,
        DecalCellWidth = 128,
        FlushInterval = 16,
        MaxSharpHeight = 1600,
        IsSoftware = true,
    };

    /// <summary>All quality levels, from the lowest to the highest.</summary>
    public static IReadOnlyList<Quality> All { get; } = [Low, Medium, High];

    public required string Name { get; init; }

    /// <summary>Index of the level in <see cref="All"/>, from 0 (lowest) to 2 (highest).</summary>
    public required int Rank { get; init; }

    /// <summary>Number of multisampling samples per pixel.</summary>
    public required int Samples { get; init; }

    /// <summary>Minimum size on the screen at which a model has the highest level of detail, in pixels.</summary>
    public required float NearMinPixels { get; init; }

    /// <summary>Size on the screen below which a model has the lowest level of detail, in pixels.</summary>
    public required float MiddleMinPixels { get; init; }

    /// <summary>Width of the shadow map, in texels.</summary>
    public required int ShadowMapSize { get; init; }

    /// <summary>Number of shadow map samples per pixel: 16, 4 or 1.</summary>
    public required int ShadowSamples { get; init; }

    /// <summary>Number of frames between two updates of the shadow map.</summary>
    public required int ShadowInterval { get; init; }

    /// <summary>Whether small details such as pegs cast shadows.</summary>
    public required bool HasSmallShadows { get; init; }

    /// <summary>Width of the ambient occlusion map, in texels.</summary>
    public required int OcclusionMapSize { get; init; }

    /// <summary>Number of frames between two updates of the ambient occlusion map.</summary>
    public required int OcclusionInterval { get; init; }

    /// <summary>Width of one cell of a <see cref="SpriteSheet"/>, in pixels.</summary>
    public required int DecalCellWidth { get; init; }

    /// <summary>Number of draw calls between flushes for software rendering, or 0 with a graphics card.</summary>
    public required int FlushInterval { get; init; }

    /// <summary>Maximum height of a window that is rendered at full resolution, in pixels. Taller ones have half the resolution.</summary>
    public required int MaxSharpHeight { get; init; }

    /// <summary>Whether objects far behind the play area and right in front of the camera are blurred.</summary>
    public required bool HasDepthOfField { get; init; }

    /// <summary>Whether the image is rendered in software, without a graphics card.</summary>
    internal bool IsSoftware { get; init; }

    /// <summary>Returns the level of detail for a model, depending on its size on the screen.</summary>
    /// <param name="pixels">Size of the model on the screen, in pixels.</param>
    public DetailBlend DetailLevelFor(float pixels)
    {
        // Size range in which two levels of detail fade into each other, as a fraction of the size at which the level changes.
        const float FadeRange = .08f;
        float nearFade = FadeBelow(NearMinPixels);
        if (nearFade < 1) return new(DetailLevel.Near, nearFade);
        float middleFade = FadeBelow(MiddleMinPixels);
        if (middleFade < 1) return new(DetailLevel.Middle, middleFade);
        return new(DetailLevel.Far, 0);

        float FadeBelow(float minPixels) => MathF.Max((minPixels - pixels) / (minPixels * FadeRange), 0);
    }
}
