namespace Toybox.Toys.Scenery;

/// <summary>Extension methods that draw and add the parts of a backdrop.</summary>
public static class BackdropParts
{
    /// <summary>
    /// Creates a model that uses the same mesh for all levels of detail. This avoids drawing a large backdrop twice during the cross-fade
    /// between two levels.
    /// </summary>
    public static Model CreateSingleLevelModel(Mesh mesh) => Model.Create(_ => mesh);

    public static Model CreateModel(Action<MeshBuilder> draw)
    {
        var mesh = new MeshBuilder(DetailLevel.Middle);
        draw(mesh);
        return CreateSingleLevelModel(mesh.Build());
    }

    /// <summary>Adds a child object to the backdrop. It is lit and receives shadows, but casts none and has no collider.</summary>
    public static SceneObject AddModel(this SceneObject parent, string name, Model model, Vector3 position = default, float scale = 1)
    {
        var part = parent.AddChild(name, position, scale: scale);
        var renderer = part.Add<ModelRenderer>();
        renderer.Model = model;
        renderer.Role = RenderRole.Backdrop;
        return part;
    }

    /// <summary>Adds copies of a model side by side to cover the given width. The row is centred on the object.</summary>
    /// <param name="spacing">Distance between neighbouring copies.</param>
    public static void AddModelRow(this SceneObject parent, string name, Model model, float spacing, float width, float z)
    {
        int countPerSide = (int)MathF.Ceiling((width / spacing - 1) / 2);
        for (int i = -countPerSide; i <= countPerSide; i++) parent.AddModel(name, model, new(i * spacing, 0, z));
    }

    public static SceneObject AddScaledPrefab(this SceneObject parent, IPrefab prefab, Vector3 position = default, float scale = 1)
    {
        var sceneObject = parent.AddChild(prefab.Name, position, scale: scale);
        prefab.Build(sceneObject);
        return sceneObject;
    }
}
