namespace Toybox.Toys.Food;

/// <summary>Part of a food model, with its own shape and paint.</summary>
/// <param name="InnerPaint">Paint of the inside, which is visible in a bite. Null to use the paint of the skin.</param>
/// <param name="CellSize">Cell size of the mesh, in model units. Null to derive the cell size from the size of the shape.</param>
/// <param name="IsDetail">Whether the part is left out at the lowest level of detail.</param>
readonly record struct FoodPart(Shape Shape, Paint Skin, Paint? InnerPaint = null, PaintRegion[]? PaintRegions = null,
    float? CellSize = null, bool IsDetail = false);
