using System.Runtime.CompilerServices;

namespace Toybox.Toys;

/// <summary>Creates simplified meshes of toys for the lower levels of detail, so that scenes with many toys stay fast.</summary>
static class ToySimplifier
{
    /// <summary>Maximum number of triangles of a toy at the middle level of detail.</summary>
    public const int MaxMiddleTriangles = 1500;

    /// <summary>Maximum number of triangles of a toy at the lowest level of detail.</summary>
    public const int MaxFarTriangles = 400;

    // Factor by which the tolerance grows until the number of triangles is within the limit.
    const float ToleranceGrowth = 1.35f;
    // Maximum distances between a toy without joints and its simplified copies.
    const float MiddleTolerance = .5f;
    const float FarTolerance = 1;

    // The simplification of a model with joints starts with these tolerances.
    const float FirstMiddleTolerance = .015f;
    const float FirstFarTolerance = .05f;
    const float MaxRigTolerance = 1;


    // Set of all rigged models that are already simplified. All values are the same unused object.
    static readonly ConditionalWeakTable<RiggedModel, object> simplifiedRigs = [];
    static readonly object unused = new();

    static readonly ConditionalWeakTable<Model, Model> simplifiedModels = [];

    /// <summary>
    /// Returns a simplified copy of a model. The copy is cached, so that toys with the same model are still drawn as instances.
    /// </summary>
    public static Model Simplify(Model model) => simplifiedModels.GetValue(model, static model => Model.Create(level => level switch
    {
        DetailLevel.Middle => model[level].Simplified(MaxMiddleTriangles, MiddleTolerance),
        DetailLevel.Far => model[level].Simplified(MaxFarTriangles, FarTolerance),
        _ => model[level],
    }, () => model[DetailLevel.Middle].Bounds));

    /// <summary>
    /// Simplifies the parts of a model with joints. The triangle limits apply to all parts together. The simplified meshes are created when
    /// they are first drawn.
    /// </summary>
    /// <param name="untouchedModels">Parts with a printed texture, which would not fit a simplified mesh. If empty, a model with a printed
    /// face or decals is not simplified.</param>
    public static void SimplifyRig(RiggedModel model, params IReadOnlyCollection<Model> untouchedModels)
    {
        if (untouchedModels.Count == 0 && (model.PrintedFace is not null || model.Decals.Count > 0)) return;
        // Several toys can share a model. One of them may already be in use while another thread builds the next one.
        lock (simplifiedRigs)
            if (simplifiedRigs.TryAdd(model, unused)) ReplaceParts(model, untouchedModels);
    }

    static void ReplaceParts(RiggedModel rig, IReadOnlyCollection<Model> untouchedModels)
    {
        RiggedPart[] parts = [.. rig.Parts];
        Lazy<Dictionary<Model, Mesh>> middle =
            new(() => CreateSimplifiedMeshes(parts, untouchedModels, DetailLevel.Middle, MaxMiddleTriangles));
        Lazy<Dictionary<Model, Mesh>> far = new(() => CreateSimplifiedMeshes(parts, untouchedModels, DetailLevel.Far, MaxFarTriangles));
        var simplified = parts.Select(part => part.Model).Distinct().ToDictionary(model => model, Simplify);
        for (int i = 0; i < parts.Length; i++) rig.Parts[i] = parts[i] with { Model = simplified[parts[i].Model] };

        Model Simplify(Model model) => untouchedModels.Contains(model) ? model : Model.Create(level => level switch
        {
            DetailLevel.Near => model[level],
            DetailLevel.Middle => middle.Value[model],
            _ => far.Value[model],
        }, () => model.Bounds ?? model[DetailLevel.Middle].Bounds);
    }

    /// <summary>
    /// Simplifies the meshes of all parts, and increases the tolerance until the number of triangles is within the limit.
    /// </summary>
    static Dictionary<Model, Mesh> CreateSimplifiedMeshes(RiggedPart[] parts, IReadOnlyCollection<Model> untouchedModels,
        DetailLevel level, int limit)
    {
        var meshes = parts.Select(part => part.Model).Distinct().ToDictionary(model => model, model => model[level]);
        int total = parts.Sum(part => meshes[part.Model].TriangleCount);
        float firstTolerance = level == DetailLevel.Middle ? FirstMiddleTolerance : FirstFarTolerance;
        for (float tolerance = firstTolerance; tolerance < MaxRigTolerance && total > limit; tolerance *= ToleranceGrowth)
            SimplifyOnce(tolerance);
        return meshes;

        void SimplifyOnce(float tolerance)
        {
            var changeableParts = parts.Where(part => !untouchedModels.Contains(part.Model));
            foreach (var (model, copies) in changeableParts.CountBy(part => part.Model))
            {
                var mesh = meshes[model];
                int excess = Math.Max(total - limit, 0) / copies;
                meshes[model] = mesh.Simplified(mesh.TriangleCount - excess, tolerance);
                total -= (mesh.TriangleCount - meshes[model].TriangleCount) * copies;
            }
        }
    }
}
