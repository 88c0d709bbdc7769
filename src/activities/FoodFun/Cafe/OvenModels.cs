namespace Mobbi.FoodFun;

/// <summary>3D models of the café oven and its door, in toy units.</summary>
static class OvenModels
{
    /// <summary>Local position of the oven door's hinge.</summary>
    public static readonly Vector3 Hinge = new(1.05f, 1.85f, -1.02f);

    const float Width = 2.7f;
    const float Height = 3.7f;
    const float Depth = 2;

    public static readonly Toy Oven = new()
    {
        Name = "Oven",
        // There is no collision shape in front of the oven's opening, so that the player can take out the food.
        CollisionShapes =
        [
            CollisionShape.Box(new(Width, 1.1f, Depth), new(0, 3.25f, 0)),
            CollisionShape.Box(new(Width, 1, Depth), new(0, .5f, 0)),
            CollisionShape.Box(new(Width, 3, .2f), new(0, 1.5f, .9f)),
        ],
        Model = Model.Create(static mesh =>
        {
            DrawBody(mesh);
            using (mesh.PushTransform(0, 3.15f, -Depth / 2)) DrawControls(mesh);
            DrawPipe(mesh);
        }),
    };

    /// <summary>3D model of the oven door: a frame with a window, to the left of its hinge.</summary>
    public static readonly Model Door = Model.Create(static mesh =>
    {
        using var _ = mesh.PushTransform(-Hinge.X, 0, -.06f);
        var frame = Symbols.CreateRectangle(mesh, width: 2.2f, height: 1.8f, cornerRadius: .22f, bottom: -.9f);
        var window = Symbols.CreateRectangle(mesh, width: 1.5f, height: 1.25f, cornerRadius: .3f, bottom: -.62f);
        mesh.SetPaint(Palette.Milk).AddExtruded(frame, thickness: .16f, edgeRadius: .06f, window);
        mesh.SetPaint(Palette.Honey).AddTube(radius: .08f, segments: 7, new(-.92f, -.45f, -.16f), new(-.92f, .45f, -.16f));
    });

    /// <summary>Adds the oven body to the mesh, with a glowing back wall inside.</summary>
    static void DrawBody(MeshBuilder mesh)
    {
        var body = Symbols.CreateRectangle(mesh, Width, Height, cornerRadius: .35f);
        var opening = Symbols.CreateRectangle(mesh, width: 2, height: 1.6f, cornerRadius: .2f, bottom: 1.05f);
        mesh.SetPaint(Palette.Poppy).AddExtruded(body, Depth, edgeRadius: .14f, opening);
        var glowingCopper = new Colour(0xE88848).WithGlow(.7f, coloured: true);
        mesh.SetPaint(glowingCopper).AddStandingBox(0, .9f, .85f, new(2.2f, 1.9f, .2f), edgeRadius: .04f, steps: 1);
    }

    /// <summary>Adds a control panel with three buttons to the mesh.</summary>
    static void DrawControls(MeshBuilder mesh)
    {
        Colour[] buttons = [Palette.Honey, Palette.Lagoon, Palette.Honey];
        mesh.SetPaint(Palette.Milk).AddBox(new(2.2f, .6f, .1f), edgeRadius: .05f);
        mesh.DrawInRow(buttons.Length, spacing: .65f, i =>
            mesh.SetPaint(buttons[i]).AddSphere(new(0, 0, -.08f), new Vector3(.2f, .2f, .13f), detail: 4));
    }

    static void DrawPipe(MeshBuilder mesh) => mesh.SetPaint(Palette.Night.Mix(Palette.Milk, .3f))
        .AddTube(radius: .24f, segments: 10, new(0, Height - .1f, .3f), new(0, Height + .9f, .3f), new(0, Height + 1.3f, 1));
}
