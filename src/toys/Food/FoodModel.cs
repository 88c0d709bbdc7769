namespace Toybox.Toys.Food;

/// <summary>
/// Creates models of solid food, whose inside is visible where a bite is missing. The models are about two units wide, and their origin is
/// at the bottom.
/// </summary>
static class FoodModel
{
    /// <summary>Creates the model of a piece of food.</summary>
    /// <param name="eaten">Shape that is cut out of all parts, or null if nothing has been eaten. See <see cref="Bites"/>.</param>
    /// <param name="drawDetails">Draws additional details that are not affected by bites. Null for no details.</param>
    public static Model Create(FoodPart[] parts, Shape? eaten = null, Action<MeshBuilder>? drawDetails = null)
    {
        Model[] models = [.. parts.Select(part => eaten is null ? BuildWhole(part) : BuildBitten(part, eaten))];
        return Model.Create(mesh =>
        {
            BuildMeshesInParallel(models);
            for (int i = 0; i < models.Length; i++)
                if (mesh.Level != DetailLevel.Far || !parts[i].IsDetail) mesh.AddModel(models[i]);
            drawDetails?.Invoke(mesh);
        });
    }

    // A mesh is built when it is read for the first time.
    static void BuildMeshesInParallel(Model[] models) => Parallel.ForEach(models, static model => _ = model[DetailLevel.Far]);

    static Model BuildWhole(FoodPart part) => ShapeMesher.Build(part.Shape, part.Skin, part.PaintRegions, part.CellSize);

    static Model BuildBitten(FoodPart part, Shape eaten)
    {
        PaintRegion inside = new(eaten.Inflated(.03f), part.InnerPaint ?? part.Skin);
        return ShapeMesher.Build(part.Shape.SubtractedBy(blendDistance: .08f, eaten), part.Skin, [.. part.PaintRegions ?? [], inside],
            part.CellSize ?? .06f);
    }
}
