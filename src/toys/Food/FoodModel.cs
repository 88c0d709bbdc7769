namespace Toybox.Toys.Food;

/// <summary>
/// Creates models of solid food, whose inside is visible where a bite is missing. The models are about two units wide, and their origin is
/// at the bottom.
/// </summary>
static class FoodModel
{
    /// <summary>Cell size of the mesh of a bitten part. It is small enough for sharp tooth marks.</summary>
    const float BittenCellSize = .06f;

    /// <summary>Radius of the edge between the skin and a bite.</summary>
    const float BiteRounding = .08f;

    /// <summary>Width of the border around a bite that has the colour of the food's inside, in units.</summary>
    const float InnerPaintDepth = .03f;

    /// <summary>Creates the model of a piece of food.</summary>
    /// <param name="eaten">Shape that is cut out of all parts, or null if nothing has been eaten. See <see cref="Bites"/>.</param>
    /// <param name="drawDetails">Draws additional details that are not affected by bites. Null for no details.</param>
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
