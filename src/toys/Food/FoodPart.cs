namespace Toybox.Toys.Food;

/// <summary>Part of a food model, with its own shape and paint.</summary>
/// <param name="InnerPaint">Paint of the inside, which shows where a bite has been taken. Null for the same paint as the skin.</param>
/// <param name="CellSize">Mesh cell size, in model units. Null to derive it from the size of the shape.</param>
/// <param name="IsDetail">Whether to leave out the part at the lowest level of detail.</param>
readonly record struct FoodPart(Shape Shape, Paint Skin, Paint? InnerPaint = null, PaintRegion[]? PaintRegions = null,
    float? CellSize = null, bool IsDetail = false);
