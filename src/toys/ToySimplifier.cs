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

    // Set of all rigged models that are already simplified. The values are not used.
    static readonly ConditionalWeakTable<RiggedModel, object> simplifiedRigs = [];

    static readonly ConditionalWeakTable<Model, Model> simplifiedModels = [];

    /// <summary>
    /// Returns a simplified copy of a model. The copy is cached, so that toys with the same model are still drawn as instances.
    /// </summary>
    public static Model Simplify(Model model) => simplifiedModels.GetValue(model, static model => Model.Create(level => level switch
    {
        DetailLevel.Middle => model[level].Simplified(MaxMiddleTriangles, .5f),
        DetailLevel.Far => model[level].Simplified(MaxFarTriangles, 1),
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
            if (simplifiedRigs.TryAdd(model, model.Parts)) Replace(model, untouchedModels);
    }

    static void Replace(RiggedModel rig, IReadOnlyCollection<Model> untouchedModels)
    {
        RiggedPart[] parts = [.. rig.Parts];
        Lazy<Dictionary<Model, Mesh>> middle = new(() => SimplifyParts(parts, untouchedModels, DetailLevel.Middle, MaxMiddleTriangles));
        Lazy<Dictionary<Model, Mesh>> far = new(() => SimplifyParts(parts, untouchedModels, DetailLevel.Far, MaxFarTriangles));
        var simplified = parts.Select(part => part.Model).Distinct().ToDictionary(model => model, SimplifyPart);
        for (int i = 0; i < parts.Length; i++) rig.Parts[i] = parts[i] with { Model = simplified[parts[i].Model] };

        Model SimplifyPart(Model model) => untouchedModels.Contains(model) ? model : Model.Create(level => level switch
        {
            DetailLevel.Near => model[level],
            DetailLevel.Middle => middle.Value[model],
            _ => far.Value[model],
        }, () => model.Bounds ?? model[DetailLevel.Middle].Bounds);
    }

    /// <summary>
    /// Simplifies the meshes of all parts, and increases the tolerance until the number of triangles is within the limit.
    /// </summary>
    static Dictionary<Model, Mesh> SimplifyParts(RiggedPart[] parts, IReadOnlyCollection<Model> untouchedModels,
        DetailLevel level, int limit)
    {
        var meshes = parts.Select(part => part.Model).Distinct().ToDictionary(model => model, model => model[level]);
        int total = parts.Sum(part => meshes[part.Model].TriangleCount);
        float firstTolerance = level == DetailLevel.Middle ? .015f : .05f;
        for (float tolerance = firstTolerance; tolerance < 1 && total > limit; tolerance *= ToleranceGrowth) SimplifyOnce(tolerance);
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
