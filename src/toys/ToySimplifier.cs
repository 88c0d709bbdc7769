using System.Runtime.CompilerServices;

namespace Toybox.Toys;

/// <summary>Keeps toys within what a full scene can afford: from afar they have fewer triangles, however richly they are drawn.</summary>
static class ToySimplifier
{
    public const int Middle = 1500;
    public const int Far = 400;

    static readonly ConditionalWeakTable<RiggedModel, object> simplifiedRigs = [];

    static readonly ConditionalWeakTable<Model, Model> simplifiedModels = [];

    /// <summary>Toys that share a model still share it afterwards, and are drawn together.</summary>
    public static Model Simplify(Model model) => simplifiedModels.GetValue(model, static model => Model.Create(level => level switch
    {
        DetailLevel.Middle => model[level].Simplified(Middle, .5f),
        DetailLevel.Far => model[level].Simplified(Far, 1),
        _ => model[level],
    }, () => model[DetailLevel.Middle].Bounds));

    /// <summary>What is missed least goes first, whichever part it is of. Nothing is made before it is needed.</summary>
    /// <param name="printed">Parts with pictures on their skin, which would no longer fit. If they are not told, such toys stay as they
    /// are.</param>
    public static void Simplify(RiggedModel model, params IReadOnlyCollection<Model> printed)
    {
        if (printed.Count == 0 && (model.PrintedFace is not null || model.Decals.Count > 0)) return;
        // Toys that differ in name or place share a puppet: one may be in play already when the next is built on another thread.
        lock (simplifiedRigs)
            if (simplifiedRigs.TryAdd(model, model.Parts)) Replace(model, printed);
    }

    static void Replace(RiggedModel rig, IReadOnlyCollection<Model> printed)
    {
        Part[] parts = [.. rig.Parts];
        Lazy<Dictionary<Model, Mesh>> middle = new(() => Simplify(parts, printed, DetailLevel.Middle, Middle));
        Lazy<Dictionary<Model, Mesh>> far = new(() => Simplify(parts, printed, DetailLevel.Far, Far));
        var light = parts.Select(part => part.Model).Distinct().ToDictionary(model => model, model => printed.Contains(model) ? model
            : Model.Create(level => level switch
                { DetailLevel.Near => model[level], DetailLevel.Middle => middle.Value[model], _ => far.Value[model] },
                () => model.Bounds ?? model[DetailLevel.Middle].Bounds));
        for (int i = 0; i < parts.Length; i++) rig.Parts[i] = parts[i] with { Model = light[parts[i].Model] };
    }

    static Dictionary<Model, Mesh> Simplify(Part[] parts, IReadOnlyCollection<Model> printed, DetailLevel level, int limit)
    {
        var meshes = parts.Select(part => part.Model).Distinct().ToDictionary(model => model, model => model[level]);
        int total = parts.Sum(part => meshes[part.Model].TriangleCount);
        for (float slack = level == DetailLevel.Middle ? .015f : .05f; slack < 1 && total > limit; slack *= 1.35f)
            foreach (var (model, copies) in parts.Where(part => !printed.Contains(part.Model)).CountBy(part => part.Model))
            {
                var mesh = meshes[model];
                int spare = Math.Max(total - limit, 0) / copies;
                meshes[model] = mesh.Simplified(mesh.TriangleCount - spare, slack);
                total -= (mesh.TriangleCount - meshes[model].TriangleCount) * copies;
            }
        return meshes;
    }
}
