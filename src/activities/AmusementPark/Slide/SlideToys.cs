using Toybox.Toys.Building;

namespace Mobbi.AmusementPark;

/// <summary>3D models and menu image of the flag brick.</summary>
static class SlideToys
{
    public static BrickShape Flag { get; } =
        new("Flag", "..", 2, static (mesh, size) => mesh.AddBrick(width: 2, depth: 2, size.Y, hasPegs: false));

    public static Model Pole { get; } =
        Model.Create(static mesh => mesh.SetPaint(ParkToys.Brass).AddTube(radius: .05f, segments: 7, new(0, 0, 0), new(0, 1.9f, 0)));

    public static Model Cloth { get; } = Model.Create(static mesh =>
    {
        using (mesh.PushTransform(.55f, 1.55f, 0))
        {
            mesh.SetPaint(Palette.Poppy).AddBox(new(1.05f, .62f, .07f), edgeRadius: .03f);
            mesh.SetPaint(Palette.Milk).AddBox(new(1.06f, .2f, .08f), edgeRadius: .03f);
        }
    });

    /// <summary>Renders the menu image of the flag brick, including the flag.</summary>
    public static Texture CreateFlagPicture(RgbaColour colour)
    {
        var portrait = new Portrait { Width = 160, Yaw = 18, Pitch = 16, Margin = .06f, Customise = AddFlag };
        return portrait.CreateTexture();

        void AddFlag(SceneObject sceneObject)
        {
            var renderer = sceneObject.AddChild("Brick").Add<ModelRenderer>();
            renderer.Model = Flag.Model;
            renderer.Colour = (Colour)colour;
            sceneObject.AddPart("Pole", Pole, new(0, Flag.Height, 0)).AddPart("Cloth", Cloth);
        }
    }
}
