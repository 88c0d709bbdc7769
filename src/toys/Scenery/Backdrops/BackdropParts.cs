namespace Toybox.Toys.Scenery;

/// <summary>How backdrops put their parts up.</summary>
public static class BackdropParts
{
    /// <summary>One mesh for all levels: a large thing that fades from one level to the next would be painted twice.</summary>
    public static Model SingleLevelModel(Mesh mesh) => Model.Create(_ => mesh);

    public static Model Draw(Action<MeshBuilder> draw)
    {
        var mesh = new MeshBuilder(DetailLevel.Middle);
        draw(mesh);
        return SingleLevelModel(mesh.Build());
    }

    /// <summary>A child that is seen and shaded, but throws no shadow and is not touched.</summary>
    public static SceneObject Show(this SceneObject parent, string name, Model model, Vector3 position = default, float scale = 1)
    {
        var flat = parent.AddChild(name, position, scale: scale);
        var renderer = flat.Add<ModelRenderer>();
        renderer.Model = model;
        renderer.Role = RenderRole.Backdrop;
        return flat;
    }

    /// <summary>Copies side by side, one in the middle, until they are so wide.</summary>
    public static void ShowRow(this SceneObject parent, string name, Model model, float each, float width, float z)
    {
        int beside = (int)MathF.Ceiling((width / each - 1) / 2);
        for (int i = -beside; i <= beside; i++) parent.Show(name, model, new(i * each, 0, z));
    }

    public static SceneObject Put(this SceneObject parent, IPrefab prefab, Vector3 position = default, float scale = 1)
    {
        var sceneObject = parent.AddChild(prefab.Name, position, scale: scale);
        prefab.Build(sceneObject);
        return sceneObject;
    }
}
