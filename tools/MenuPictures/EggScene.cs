namespace Toybox.MenuPictures;

/// <summary>Scene with an egg, for the placeholder picture of activities that are not available yet.</summary>
sealed class EggScene : PictureScene
{
    protected override void Build()
    {
        AddCamera(new(0, 1, -16)).FieldOfView = 9;
        AddLighting(LightingPresets.Day);
        Add(new Toy { Name = "Egg", Model = Model.Create(AddEgg) }, yaw: 0);
    }

    static void AddEgg(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        mesh.AddMetaballs([new(0, .72f, 0, .72f), new(0, 1.15f, 0, .52f)], blendDistance: .5f);
        AddSpot(mesh, Palette.Sky, new(-.3f, .62f, -.42f), radius: .3f);
        AddSpot(mesh, Palette.Blossom, new(.32f, .95f, -.34f), radius: .25f);
        AddSpot(mesh, Palette.Honey, new(.12f, .34f, -.38f), radius: .25f);
        AddSpot(mesh, Palette.Blossom, new(-.1f, 1.28f, -.28f), radius: .21f);
    }

    static void AddSpot(MeshBuilder mesh, Colour colour, Vector3 centre, float radius)
    {
        mesh.Paint = colour;
        mesh.AddSphere(centre, radius);
    }
}
