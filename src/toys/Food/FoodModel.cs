namespace Toybox.Toys.Food;

/// <summary>
/// Creates models of food that is solid all the way through, so that bites show its inside. The models are about two units wide, with the
/// origin at the bottom.
/// </summary>
static class FoodModel
{
    /// <param name="eaten">Volume that the bites have removed from all parts, or null for none. See <see cref="Bites"/>.</param>
    /// <param name="drawDetails">Draws additional details, which no bite removes. Null for no details.</param>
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
        return ShapeMesher.Build(part.Shape.SubtractedBy(.08f, eaten), part.Skin, [.. part.PaintRegions ?? [], inside],
            part.CellSize ?? .06f);
    }
}
