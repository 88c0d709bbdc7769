namespace Toybox.Toys.Food;

/// <summary>
/// Builds 3D models of solid food that show the inside where a bite has been taken. The models are about two units wide, with the origin at
/// the bottom.
/// </summary>
static class FoodModel
{
    /// <summary>Mesh cell size of a bitten part, in units. Small enough for sharp tooth marks.</summary>
    const float BittenCellSize = .06f;

    /// <summary>Radius of the rounded edge between the skin and a bite, in units.</summary>
    const float BiteRounding = .08f;

    /// <summary>Width of the rim around a bite that is painted like the inside of the food, in units.</summary>
    const float InnerPaintDepth = .03f;

    /// <summary>Creates a food model from its parts, with or without bites taken out.</summary>
    /// <param name="eaten">Shape to cut out of all parts, or null for uneaten food. See <see cref="Bites"/>.</param>
    /// <param name="drawDetails">Adds details that bites do not cut into, or null for none.</param>
    public static Model Create(FoodPart[] parts, Shape? eaten = null, Action<MeshBuilder>? drawDetails = null)
    {
        Model[] models = [.. parts.Select(part => eaten is null ? BuildWhole(part) : BuildBitten(part, eaten))];
        return Model.Create(mesh =>
        {
            BuildMeshesInParallel(models);
            foreach (var (part, model) in parts.Zip(models))
                if (mesh.Level != DetailLevel.Far || !part.IsDetail) mesh.AddModel(model);
            drawDetails?.Invoke(mesh);
        });
    }

    // Builds the meshes of several models in parallel. Reading the mesh for the lowest level of detail builds all levels.
    static void BuildMeshesInParallel(Model[] models) => Parallel.ForEach(models, static model => _ = model[DetailLevel.Far]);

    static Model BuildWhole(FoodPart part) => ShapeMesher.Build(part.Shape, part.Skin, part.PaintRegions, part.CellSize);

    static Model BuildBitten(FoodPart part, Shape eaten)
    {
        PaintRegion inside = new(eaten.Inflated(InnerPaintDepth), part.InnerPaint ?? part.Skin);
        var shape = part.Shape.SubtractedBy(BiteRounding, eaten);
        return ShapeMesher.Build(shape, part.Skin, [.. part.PaintRegions ?? [], inside], part.CellSize ?? BittenCellSize);
    }
}
