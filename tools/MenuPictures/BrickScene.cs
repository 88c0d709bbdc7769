namespace Toybox.MenuPictures;

/// <summary>One loose brick.</summary>
sealed class BrickScene(int number) : Scene
{
    static readonly Action<MeshBuilder>[] shapes =
    [
        static b => b.Brick(2, 2, .75f), static b => b.Brick(3, 1, .75f), static b => b.Slope(2, 2, 1), static b => b.RoundBrick(2, .75f),
        static b => b.Arch(4, 1.3f), static b => b.Brick(1, 1, .8f),
    ];

    static readonly Colour[] colours = [Palette.Poppy, Palette.Honey, Palette.Ocean, Palette.Leaf, Palette.Carrot, Palette.Plum,
        Palette.Sky, Palette.Lime, Palette.Blossom];

    public const int Count = 18;

    protected override void Build()
    {
        var eye = Add<Camera>(name: "Camera");
        (eye.IsMain, eye.FieldOfView, eye.Background, eye.FocusRange) = (true, 10, Tint.Clear, new(0, 400));
        eye.Transform.LocalAngles = new(26, 0, 0);
        eye.Transform.Position = new Vector3(0, .5f, 0) - eye.Transform.Forward * (number % shapes.Length == 4 ? 19 : 16);
        Add<LightingZone>().Lighting = LightingPresets.Day with { FogRange = new(900, 999) };
        var shape = shapes[number % shapes.Length];
        Add(new Toy { Name = "Brick", Model = Model.Of(b => { b.Paint = colours[number % colours.Length]; shape(b); }) },
            yaw: 28 + number / shapes.Length * 40);
    }
}
