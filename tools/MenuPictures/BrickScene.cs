namespace Toybox.MenuPictures;

/// <summary>Scene with a single brick, rendered to an image for the border of the title screen.</summary>
sealed class BrickScene(int number) : PictureScene
{
    // Shapes of the bricks, each with the distance of the camera.
    static readonly (Action<MeshBuilder> AddTo, float CameraDistance)[] shapes =
    [
        (static mesh => mesh.AddBrick(width: 2, depth: 2, height: .75f), 16),
        (static mesh => mesh.AddBrick(width: 3, depth: 1, height: .75f), 16),
        (static mesh => mesh.AddSlope(width: 2, depth: 2, height: 1), 16),
        (static mesh => mesh.AddRoundBrick(width: 2, height: .75f), 16),
        (static mesh => mesh.AddArch(width: 4, height: 1.3f), 19),
        (static mesh => mesh.AddBrick(width: 1, depth: 1, height: .8f), 16),
    ];

    static readonly Colour[] colours =
    [
        Palette.Poppy, Palette.Honey, Palette.Ocean, Palette.Leaf, Palette.Carrot,
        Palette.Plum, Palette.Sky, Palette.Lime, Palette.Blossom,
    ];

    public const int Count = 18;

    protected override void Build()
    {
        var (addTo, cameraDistance) = shapes[number % shapes.Length];
        var camera = AddCamera();
        camera.FieldOfView = 10;
        camera.Transform.LocalEulerAngles = new(26, 0, 0);
        camera.Transform.Position = new Vector3(0, .5f, 0) - camera.Transform.Forward * cameraDistance;
        AddLighting(LightingPresets.Day);
        var model = Model.Create(mesh =>
        {
            mesh.Paint = colours[number % colours.Length];
            addTo(mesh);
        });
        Add(new Toy { Name = "Brick", Model = model }, yaw: 28 + number / shapes.Length * 40);
    }
}
