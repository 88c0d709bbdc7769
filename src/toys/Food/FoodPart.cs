namespace Toybox.Toys.Food;

/// <summary>One part of something to eat.</summary>
/// <param name="InnerPaint">What a bite shows.</param>
/// <param name="IsDetail">Nobody misses it from afar.</param>
readonly record struct FoodPart(Shape Shape, Paint Skin, Paint? InnerPaint = null, PaintRegion[]? PaintRegions = null, float? Grain = null,
    bool IsDetail = false);
