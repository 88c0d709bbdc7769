namespace Toybox.Toys.Building;

/// <summary>Renders brick thumbnails for menu buttons.</summary>
public static class BrickThumbnail
{
    /// <summary>Renders a brick to a texture, for a menu button.</summary>
    public static Texture Create(BrickShape shape, Colour colour, Texture? print = null)
    {
        var portrait = new Portrait
        {
            Width = 160,
            Yaw = 18,
            Pitch = 16,
            Margin = shape.Width > 2 ? .02f : .13f,
            Customise = AddBrick,
        };
        return portrait.CreateTexture();

        void AddBrick(SceneObject sceneObject)
        {
            var renderer = sceneObject.AddChild(shape.Name).Add<ModelRenderer>();
            renderer.Model = shape.Model;
            renderer.Colour = colour;
            renderer.Properties.Set(Surface.Decal, print);
        }
    }
}
