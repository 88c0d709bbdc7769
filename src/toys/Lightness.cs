namespace Toybox.Toys;

/// <summary>Keeps toys within what a full scene can afford: from afar they have fewer triangles, however richly they are drawn.</summary>
static class Lightness
{
    public const int Middle = 1500, Far = 400;

    public static Model Lighten(Model model) =>
        model[Level.Middle].Triangles <= Middle && model[Level.Far].Triangles <= Far ? model : Model.Of(level => level switch
        {
            Level.Middle => model[level].Thinned(Middle, .5f),
            Level.Far => model[level].Thinned(Far, 1),
            _ => model[level],
        });

    /// <summary>What is missed least goes first, whichever part it is of.</summary>
    public static void Lighten(Puppet toy)
    {
        if (toy.Triangles(Level.Middle) <= Middle && toy.Triangles(Level.Far) <= Far) return;
        // What is printed on a skin was peeled from it and would no longer fit.
        if (toy.Mask is not null || toy.Stickers.Count > 0) return;
        var middle = Lighten(toy, Level.Middle, Middle);
        var far = Lighten(toy, Level.Far, Far);
        var light = toy.Parts.Select(part => part.Model).Distinct()
            .ToDictionary(model => model, model =>
                Model.Of(level => level switch { Level.Near => model[level], Level.Middle => middle[model], _ => far[model] }));
        for (int i = 0; i < toy.Parts.Count; i++) toy.Parts[i] = toy.Parts[i] with { Model = light[toy.Parts[i].Model] };
    }

    static Dictionary<Model, Mesh> Lighten(Puppet toy, Level level, int limit)
    {
        var meshes = toy.Parts.Select(part => part.Model).Distinct().ToDictionary(model => model, model => model[level]);
        int total = toy.Parts.Sum(part => meshes[part.Model].Triangles);
        for (float slack = level == Level.Middle ? .015f : .05f; slack < 1 && total > limit; slack *= 1.35f)
            foreach (var (model, copies) in toy.Parts.CountBy(part => part.Model))
            {
                var mesh = meshes[model];
                int spare = Math.Max(total - limit, 0) / copies;
                meshes[model] = mesh.Thinned(mesh.Triangles - spare, slack);
                total -= (mesh.Triangles - meshes[model].Triangles) * copies;
            }
        return meshes;
    }
}
