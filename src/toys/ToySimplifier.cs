using System.Runtime.CompilerServices;

namespace Toybox.Toys;

/// <summary>Creates simplified meshes for the lower levels of detail (LOD) of toys, to keep scenes with many toys fast.</summary>
static class ToySimplifier
{
    /// <summary>Mesh simplification limits for a level of detail.</summary>
    /// <param name="MaxTriangles">Maximum number of triangles for the whole toy.</param>
    /// <param name="MaxDeviation">Maximum distance between the original and the simplified surface, in units. Only for static toys.</param>
    /// <param name="FirstTolerance">Initial tolerance for rigged toys. It is raised until the number of triangles is low enough.</param>
    sealed record Limits(int MaxTriangles, float MaxDeviation, float FirstTolerance);

    static readonly Limits middleLimits = new(MaxTriangles: 1500, MaxDeviation: .5f, FirstTolerance: .015f);
    static readonly Limits farLimits = new(MaxTriangles: 400, MaxDeviation: 1, FirstTolerance: .05f);

    // Set of all rigged models that are already simplified. All values are the same unused object.
    static readonly ConditionalWeakTable<RiggedModel, object> simplifiedRigs = [];
    static readonly object unused = new();

    static readonly ConditionalWeakTable<Model, Model> simplifiedModels = [];

    /// <summary>
    /// Returns a copy of a model with simplified meshes for the lower levels of detail. The copy is cached, so that toys that share a model
    /// can still be drawn with instancing.
    /// </summary>
    public static Model Simplify(Model model) => simplifiedModels.GetValue(model, static model =>
    {
        return CreateLevels(model, () => SimplifyLevel(DetailLevel.Middle, middleLimits), () => SimplifyLevel(DetailLevel.Far, farLimits),
            () => model[DetailLevel.Middle].Bounds);

        Mesh SimplifyLevel(DetailLevel level, Limits limits) => model[level].Simplified(limits.MaxTriangles, limits.MaxDeviation);
    });

    /// <summary>
    /// Simplifies the lower levels of detail of a rigged model. The triangle limits apply to the model as a whole. Meshes are simplified
    /// when they are first drawn.
    /// </summary>
    /// <param name="untouchedModels">Parts to leave unchanged, because their printed texture would not fit a simplified mesh. If empty, a
    /// model with a printed face or decals is not simplified at all.</param>
    public static void SimplifyRig(RiggedModel model, params IReadOnlyCollection<Model> untouchedModels)
    {
        bool hasPrintedTexture = model.PrintedFace is not null || model.Decals.Count > 0;
        bool wouldSpoilPrint = hasPrintedTexture && untouchedModels.Count == 0;
        if (wouldSpoilPrint) return;
        // Several toys can share a model. One of them may already be in use while another thread builds the next one.
        lock (simplifiedRigs)
            if (simplifiedRigs.TryAdd(model, unused)) ReplaceParts(model, untouchedModels);
    }

    static void ReplaceParts(RiggedModel rig, IReadOnlyCollection<Model> untouchedModels)
    {
        RiggedPart[] parts = [.. rig.Parts];
        Lazy<Dictionary<Model, Mesh>> middle = new(() => SimplifyParts(parts, untouchedModels, DetailLevel.Middle, middleLimits));
        Lazy<Dictionary<Model, Mesh>> far = new(() => SimplifyParts(parts, untouchedModels, DetailLevel.Far, farLimits));
        var simplified = parts.Select(part => part.Model).Distinct().ToDictionary(model => model, SimplifyPart);
        for (int i = 0; i < parts.Length; i++) rig.Parts[i] = parts[i] with { Model = simplified[parts[i].Model] };

        Model SimplifyPart(Model model)
        {
            if (untouchedModels.Contains(model)) return model;
            return CreateLevels(model, () => middle.Value[model], () => far.Value[model],
                () => model.Bounds ?? model[DetailLevel.Middle].Bounds);
        }
    }

    /// <summary>Creates a copy of a model with new meshes for the lower levels of detail.</summary>
    static Model CreateLevels(Model model, Func<Mesh> createMiddle, Func<Mesh> createFar, Func<Bounds> getBounds) =>
        Model.Create(level => level switch
        {
            DetailLevel.Near => model[level],
            DetailLevel.Middle => createMiddle(),
            _ => createFar(),
        }, getBounds);

    /// <summary>
    /// Simplifies the meshes of all parts, with increasing tolerance until the total number of triangles is within the limit.
    /// </summary>
    static Dictionary<Model, Mesh> SimplifyParts(RiggedPart[] parts, IReadOnlyCollection<Model> untouchedModels, DetailLevel level,
        Limits limits)
    {
        const float ToleranceGrowth = 1.35f, MaxTolerance = 1;
        var meshes = parts.Select(part => part.Model).Distinct().ToDictionary(model => model, model => model[level]);
        var changeableModels = parts.Select(part => part.Model).Where(model => !untouchedModels.Contains(model)).CountBy(model => model);
        for (float tolerance = limits.FirstTolerance; tolerance < MaxTolerance && CountExcess() > 0; tolerance *= ToleranceGrowth)
            foreach (var (model, copies) in changeableModels) RemoveExcess(model, copies, tolerance);
        return meshes;

        void RemoveExcess(Model model, int copies, float tolerance)
        {
            int excessPerCopy = Math.Max(CountExcess(), 0) / copies;
            meshes[model] = meshes[model].Simplified(meshes[model].TriangleCount - excessPerCopy, tolerance);
        }

        int CountExcess() => parts.Sum(part => meshes[part.Model].TriangleCount) - limits.MaxTriangles;
    }
}
