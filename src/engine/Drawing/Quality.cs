namespace Toybox;

/// <summary>Rendering quality level. All levels show the same objects, but differ in anti-aliasing, shadows and level of detail.</summary>
public sealed record Quality
{
    /// <summary>High quality, for recent tablets and all computers with a graphics card.</summary>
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

    /// <summary>Number of MSAA samples per pixel. 1 turns anti-aliasing off.</summary>
    public required int Samples { get; init; }

    /// <summary>Minimum on-screen size for the highest level of detail, in pixels.</summary>
    public required float NearMinPixels { get; init; }

    /// <summary>Minimum on-screen size for the middle level of detail, in pixels. Smaller models have the lowest level of detail.</summary>
    public required float MiddleMinPixels { get; init; }

    /// <summary>Width and height of the shadow map, in texels.</summary>
    public required int ShadowMapSize { get; init; }

    /// <summary>Number of shadow map samples per pixel: 1, 4 or 16. More samples give smoother soft shadows.</summary>
    public required int ShadowSamples { get; init; }

    /// <summary>Update interval of the shadow map, in frames. 1 updates it every frame.</summary>
    public required int ShadowInterval { get; init; }

    /// <summary>Whether small details, such as the pegs of bricks, cast shadows.</summary>
    public required bool HasSmallShadows { get; init; }

    /// <summary>Width and height of the ambient occlusion map, in texels.</summary>
    public required int OcclusionMapSize { get; init; }

    /// <summary>Update interval of the ambient occlusion map, in frames. 1 updates it every frame.</summary>
    public required int OcclusionInterval { get; init; }

    /// <summary>Width of each cell of a <see cref="SpriteSheet"/>, in pixels.</summary>
    public required int DecalCellWidth { get; init; }

    /// <summary>Number of draw calls between OpenGL flushes in software rendering. 0 for a graphics card, which needs no flushes.</summary>
    public required int FlushInterval { get; init; }

    /// <summary>Maximum height of a window that is rendered at full resolution, in pixels. Taller ones have half the resolution.</summary>
    public required int MaxSharpHeight { get; init; }

    /// <summary>Whether depth of field blurs objects far behind the play area and right in front of the camera.</summary>
    public required bool HasDepthOfField { get; init; }

    /// <summary>Whether images are rendered in software, without a graphics card.</summary>
    internal bool IsSoftware { get; init; }

    /// <summary>Returns the level of detail for a model, depending on its on-screen size.</summary>
    /// <param name="pixels">On-screen size of the model, in pixels.</param>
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
