using Mobbi.CreativeBuilding.Models;
using static Mobbi.CreativeBuilding.Models.BrickParts;
using static Toybox.Palette;

namespace Mobbi.CreativeBuilding;

/// <summary>Definitions of the bricks in the menu of the free building scene.</summary>
static class BrickBox
{
    static readonly Colour[] colours = [Poppy, Honey, Ocean, Lime, Blossom, Carrot, Palette.Sky, Plum, Milk, Leaf];

    /// <summary>Shape of the number bricks in the free building scene.</summary>
    public static readonly BrickShape NumberBrick = BrickShape.Brick(width: 2, layers: 3);

    static readonly BrickShape shortBrick = BrickShape.Brick(width: 2);
    static readonly BrickShape longBrick = BrickShape.Brick(width: 4);
    static readonly BrickShape eye = new("Eye", pegs: "oo", layers: 3, DrawEye);
    static readonly BrickShape wheels = new("Wheels", pegs: "oooo", layers: 3, DrawWheels);
    static readonly BrickShape smile = new("Smile", pegs: "oooo", layers: 2, DrawSmile);
    static readonly BrickShape cone = BrickShape.Cone();
    static readonly BrickShape flower = new("Flower", pegs: "..", layers: 4, DrawFlower);

    /// <summary>Shapes of all bricks in the free building scene, in menu order.</summary>
    public static readonly BrickShape[] Shapes =
    [
        shortBrick,
        longBrick,
        eye,
        wheels,
        new("Window", pegs: "oo", layers: 4, DrawWindow),
        new("Roof", pegs: "....", layers: 3, DrawRoof),
        new("Door", pegs: "oo", layers: 4, DrawDoor),
        smile,
        BrickShape.Arch(),
        BrickShape.Round(),
        BrickShape.Brick(width: 3),
        BrickShape.Brick(width: 2, layers: 4),
        new("Slope", pegs: ".o", layers: 2, DrawLeftSlope),
        new("Slope", pegs: "o.", layers: 2, DrawRightSlope),
        BrickShape.Brick(width: 6, layers: 1),
        cone,
        flower,
        new("Flag", pegs: "..", layers: 4, DrawFlag),
        new("Porthole", pegs: "ooo", layers: 3, DrawPorthole),
        new("Dome", pegs: "....", layers: 3, DrawDome),
        BrickShape.Brick(width: 1),
        NumberBrick,
    ];

    /// <summary>Example model on the base plate when the free building scene is opened for the first time.</summary>
    public static ModelPlan ExampleModel => new("Flowery car", SoundName: "",
    [
        new(wheels, Lime, X: 0, Layer: 0),
        new(smile, Lime, X: 0, Layer: 3),
        new(eye, Honey, X: 0, Layer: 5),
        new(eye, Honey, X: 2, Layer: 5),
        new(flower, Blossom, X: 0, Layer: 8),
        new(cone, Poppy, X: 2, Layer: 8),
    ]);

    /// <summary>Returns the available colours of a brick in the free building scene, in menu order.</summary>
    /// <param name="index">Index of the brick in <see cref="Shapes"/>.</param>
    public static IEnumerable<Colour> GetColours(int index)
    {
        const int ColourCount = 4, ColourStep = 3;
        return Enumerable.Range(0, ColourCount).Select(i => colours[(index + ColourStep * i) % colours.Length]);
    }

    public static MenuBrick CreateBrick(Scene scene, BrickShape shape, Colour colour, Vector3 position = default)
    {
        var brick = scene.Add(new BuildingBrick<MenuBrick>(shape, colour) { IsSlippery = true }, position).Require<MenuBrick>();
        brick.shape = shape;
        brick.AddSeats(shape, shape.Pegs);
        return brick;
    }

    /// <summary>Adds a small heap of bricks to an object, for the icon of the button that opens the free building scene.</summary>
    public static void AddHeap(SceneObject sceneObject)
    {
        var heap = new ModelPlan("Heap", SoundName: "",
        [
            new(longBrick, Ocean, X: 0, Layer: 0),
            new(shortBrick, Honey, X: 0, Layer: 2),
            new(shortBrick, Lime, X: 2, Layer: 2),
            new(shortBrick, Poppy, X: 1, Layer: 4),
        ]);
        heap.AddRenderers(sceneObject);
    }

    static void DrawEye(MeshBuilder mesh, Vector2 size)
    {
        mesh.AddBody(size);
        mesh.AddEye(0, size.Y / 2, radius: .56f);
    }

    static void DrawWheels(MeshBuilder mesh, Vector2 size)
    {
        const float AxleHeight = .5f;
        using (mesh.PushTransform(0, AxleHeight, 0))
            mesh.AddBody(size - new Vector2(0, AxleHeight), bottomLeftRadius: .2f, bottomRightRadius: .2f);
        mesh.ForBothSides(.85f, x => mesh.AddWheels(x, radius: .6f, Honey));
    }

    static void DrawWindow(MeshBuilder mesh, Vector2 size)
    {
        float middle = size.Y / 2;
        mesh.AddBody(size);
        mesh.AddPane(0, middle, width: 1.16f, height: 1.4f, Milk, cornerRadius: .3f);
        mesh.AddStrip(0, middle, width: .09f, height: 1.3f, Milk, thickness: .3f);
        mesh.AddStrip(0, middle, width: 1.1f, height: .09f, Milk, thickness: .3f);
    }

    static void DrawRoof(MeshBuilder mesh, Vector2 size)
    {
        const float EavesHeight = .2f;
        float half = size.X / 2;
        mesh.AddBoard(Depth, new(-half, 0), new(half, 0), new(half, EavesHeight), new(0, size.Y), new(-half, EavesHeight));
    }

    static void DrawDoor(MeshBuilder mesh, Vector2 size)
    {
        mesh.AddBody(size);
        using var _ = mesh.PushTransform(0, 0, FrontZ);
        mesh.SetPaint(Cocoa.Mix(Carrot, .3f)).AddBody(new(1.1f, 1.65f), topRightRadius: .54f, topLeftRadius: .54f, depth: .18f);
        mesh.SetPaint(Honey).AddSphere(new(.3f, .75f, -.12f), radius: .11f, detail: 4);
    }

    static void DrawSmile(MeshBuilder mesh, Vector2 size)
    {
        mesh.AddBody(size);
        mesh.AddSmile(0, .66f, width: 1.6f, depth: .38f);
        mesh.ForBothSides(1.15f, x => mesh.AddSpot(x, .55f, radius: .2f, Blossom));
    }

    static void DrawLeftSlope(MeshBuilder mesh, Vector2 size)
    {
        float half = size.X / 2;
        mesh.AddBoard(Depth, new(-half, 0), new(half, 0), new(half, size.Y), new(0, size.Y), new(-half, .25f));
    }

    static void DrawRightSlope(MeshBuilder mesh, Vector2 size)
    {
        using (mesh.PushScale(x: -1)) DrawLeftSlope(mesh, size);
    }

    static void DrawFlower(MeshBuilder mesh, Vector2 size)
    {
        const float BlossomHeight = 1.2f, PetalDistance = .45f;
        foreach (var direction in Angle.Directions(6))
        {
            Vector3 petal = new(PetalDistance * direction.X, BlossomHeight + PetalDistance * direction.Y, 0);
            mesh.AddSphere(petal, new Vector3(.32f, .32f, .2f), detail: 5);
        }
        mesh.SetPaint(Straw).AddSphere(new(0, BlossomHeight, -.1f), radius: .28f, detail: 5);
        mesh.SetPaint(Leaf).AddBody(new(1.5f, .3f));
        mesh.AddTube(radius: .1f, segments: 8, new(0, .2f, .1f), new(0, 1, .1f));
    }

    static void DrawFlag(MeshBuilder mesh, Vector2 size)
    {
        mesh.AddBody(new(1.5f, .3f));
        mesh.AddBoard(.2f, new(-.4f, .9f), new(.85f, 1.35f), new(-.4f, 1.8f));
        mesh.SetPaint(Milk).AddTube(radius: .09f, segments: 8, new(-.42f, .2f, 0), new(-.42f, 1.85f, 0));
    }

    static void DrawPorthole(MeshBuilder mesh, Vector2 size)
    {
        mesh.AddBody(size);
        mesh.AddPorthole(0, size.Y / 2, radius: .58f, Milk);
    }

    static void DrawDome(MeshBuilder mesh, Vector2 size) => mesh.AddBody(size, topRightRadius: 1.35f, topLeftRadius: 1.35f);
}
