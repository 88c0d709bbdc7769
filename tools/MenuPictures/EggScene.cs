namespace Toybox.MenuPictures;

/// <summary>Scene with an egg, from which the placeholder picture for activities that are not available yet is rendered.</summary>
sealed class EggScene : Scene
{
    protected override void Build()
    {
        var camera = Add<Camera>(new(0, 1, -16), name: "Camera");
        camera.IsMain = true;
        camera.FieldOfView = 9;
        camera.Background = RgbaColour.Clear;
        camera.FocusRange = new(0, 400);
        Add<LightingZone>().Lighting = LightingPresets.Day with { FogRange = new(900, 999) };
        Add(new Toy
        {
            Name = "Egg",
            Model = Model.Create(static mesh =>
            {
                mesh.Paint = Palette.Milk;
                mesh.AddMetaballs([new(0, .72f, 0, .72f), new(0, 1.15f, 0, .52f)], blendDistance: .5f);
                AddSpot(mesh, Palette.Sky, new(-.3f, .62f, -.42f), radius: .3f);
                AddSpot(mesh, Palette.Blossom, new(.32f, .95f, -.34f), radius: .25f);
                AddSpot(mesh, Palette.Honey, new(.12f, .34f, -.38f), radius: .25f);
                AddSpot(mesh, Palette.Blossom, new(-.1f, 1.28f, -.28f), radius: .21f);
            }),
        }, yaw: 0);

        static void AddSpot(MeshBuilder mesh, Colour colour, Vector3 centre, float radius)
        {
            mesh.Paint = colour;
            mesh.AddSphere(centre, radius);
        }
    }
}
