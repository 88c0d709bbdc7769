using static Mobbi.AirplaneAdventures.SceneBuilding;

namespace Mobbi.AirplaneAdventures;

/// <summary>3D models of the world trip's scenery: a branch for animals to sit on, a pagoda, and a food cupboard.</summary>
static class WorldTripModels
{
    // Dimensions of the food cupboard, in toy units.
    const float BoxWidth = 2.5f, BoxHeight = 2.9f, BoxDepth = 1.9f;
    const float WallHeight = 2.7f;
    const float BackWallZ = .85f;

    /// <summary>3D model of a branch with a flat end for a character to sit on.</summary>
    public static readonly Toy Branch = CreateProp("Branch", mesh =>
    {
        mesh.SetPaint(Palette.Cocoa.Mix(Palette.Carrot, .2f).WithGloss(.3f))
            .AddTube(8, static t => .3f - .1f * t, new(-1.7f, -1, 1.4f), new(-.9f, -.4f, .6f), new(.4f, -.22f, 0));
        mesh.SetPaint(Palette.Leaf).AddSphere(new(0, -.12f, 0), new Vector3(.95f, .16f, .8f), detail: 5);
    }, collisionShapes: []);

    public static readonly Toy Pagoda = CreateProp("Pagoda", mesh =>
    {
        const int StoreyCount = 3;
        const float StoreyHeight = 2.3f;
        const float LowestWidth = 2.3f, WidthDifference = .5f;
        for (int storey = 0; storey < StoreyCount; storey++)
            using (mesh.PushTransform(0, storey * StoreyHeight, 0))
                AddStorey(mesh, width: LowestWidth - WidthDifference * storey);
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 7.6f, 0), radius: .3f, detail: 4);
    });

    /// <summary>3D model of the open food cupboard, without its door. The renderer's tint sets the colour.</summary>
    public static readonly Toy FoodBox = CreateProp("Food box", mesh =>
    {
        mesh.AddStandingBox(new(BoxWidth, .7f, BoxDepth), edgeRadius: .12f);
        // Side walls, back wall and top.
        mesh.ForBothSides(BoxWidth / 2 - .1f, x => mesh.AddStandingBox(x, 0, 0, new(.22f, WallHeight, BoxDepth), edgeRadius: .1f));
        mesh.SetPaint(Palette.Straw).AddStandingBox(0, 0, BackWallZ, new(2.3f, WallHeight, .2f), edgeRadius: .08f);
        mesh.SetPaint(Palette.Honey).AddStandingBox(0, 2.6f, 0, new(2.8f, .3f, 2.2f), edgeRadius: .14f);
    }, [CollisionShape.Box(new(BoxWidth, BoxHeight, .3f), new(0, BoxHeight / 2, BackWallZ))]);

    /// <summary>
    /// 3D model of the food cupboard's door, with a sign that shows an apple on a white plate. The pivot is at the hinge.
    /// </summary>
    public static readonly Model FoodBoxDoor = Model.Create(mesh =>
    {
        mesh.AddStandingBox(-1.2f, 0, 0, new(2.4f, 1.95f, .16f), edgeRadius: .07f);
        using var plate = mesh.PushTransform(-1.15f, 1, -.08f);
        mesh.SetPaint(Palette.Milk).AddDot(default, -Vector3.UnitZ, radius: .72f, detail: 5);
        // Door knob.
        mesh.AddSphere(new(-1.05f, 0, -.06f), radius: .13f, detail: 3);
        AddApple(mesh);
    });

    static void AddStorey(MeshBuilder mesh, float width)
    {
        const float StoreyWallHeight = 1.8f, RoofY = 1.4f;
        float houseWidth = 1.5f * width;
        mesh.SetPaint(new Colour(0xD03828)).AddStandingBox(new(houseWidth, StoreyWallHeight, houseWidth), edgeRadius: .1f);
        // Door.
        mesh.SetPaint(Palette.Honey).AddStandingBox(0, .1f, -.75f * width, new(.8f, 1.1f, .1f), edgeRadius: .04f, steps: 1);
        var roof = Outline.SmoothOpen(new(0, 0), new(width * 1.3f, .05f), new(width * 1.5f, .35f), new(width * .8f, .55f), new(0, 1.5f));
        mesh.SetPaint(new Colour(0x2E8C74)).AddRevolved(new Vector3(0, RoofY, 0), segments: 16, roof);
    }

    /// <summary>Adds an apple to the mesh, made of two halves and a leaf.</summary>
    static void AddApple(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy)
            .ForBothSides(.13f, x => mesh.AddSphere(new(x, -.08f, -.22f), new Vector3(.3f, .36f, .12f), detail: 4));
        mesh.SetPaint(Palette.Leaf).AddSphere(new(.13f, .36f, -.22f), new Vector3(.17f, .09f, .08f), detail: 3);
    }
}
