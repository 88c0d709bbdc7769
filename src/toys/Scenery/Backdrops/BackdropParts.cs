namespace Toybox.Toys.Scenery;

/// <summary>How backdrops put their parts up.</summary>
public static class BackdropParts
{
    /// <summary>One mesh for all levels: a large thing that fades from one level to the next would be painted twice.</summary>
    public static Model AtAnyDistance(Mesh mesh) => Model.Of(_ => mesh);

    public static Model Draw(Action<MeshBuilder> draw)
    {
        var builder = new MeshBuilder(DetailLevel.Middle);
        draw(builder);
        return AtAnyDistance(builder.Build());
    }

    /// <summary>A child that is seen and shaded, but throws no shadow and is not touched.</summary>
    public static SceneObject Show(this SceneObject parent, string name, Model model, Vector3 at = default, float scale = 1)
    {
        var flat = parent.AddChild(name, at, scale: scale);
        var look = flat.Add<ModelRenderer>();
        look.Model = model;
        look.Role = RenderRole.Backdrop;
        return flat;
    }

    /// <summary>Copies side by side, one in the middle, until they are so wide.</summary>
    public static void ShowRow(this SceneObject parent, string name, Model model, float each, float wide, float z)
    {
        int beside = (int)MathF.Ceiling((wide / each - 1) / 2);
        for (int i = -beside; i <= beside; i++) parent.Show(name, model, new(i * each, 0, z));
    }

    public static SceneObject Put(this SceneObject parent, IPrefab design, Vector3 at = default, float scale = 1)
    {
        var thing = parent.AddChild(design.Name, at, scale: scale);
        design.Build(thing);
        return thing;
    }
}
