using static Mobbi.PlayHouse.FurnitureExtensions;

namespace Mobbi.PlayHouse;

/// <summary>Models of the kitchen furniture. The origin is at the bottom centre of each piece, and the front is at z = -0.5.</summary>
static class KitchenModels
{
    /// <summary>Height of the kitchen's worktops, in units.</summary>
    public const float WorktopHeight = .95f;

    /// <summary>Height of the shelf in the fridge, in units.</summary>
    public const float FridgeShelf = 1.25f;

    /// <summary>Height of the shelf in the oven, in units.</summary>
    public const float OvenShelf = 1.2f;

    /// <summary>Height of the shelf in the cupboard, in units.</summary>
    public const float CupboardShelf = 1.45f;

    /// <summary>Height of the oven's knobs, in units.</summary>
    public const float OvenKnobsHeight = 2.22f;

    static readonly Colour cream = new(0xFFF4DC);
    static readonly Colour icy = new(0xE4F4FC);

    public static readonly Model Sink = Model.Create(static mesh =>
    {
        Vector2[] bowl = [new(.36f, 0), new(.43f, .1f), new(.42f, .14f), new(.36f, .14f), new(.3f, .02f)];
        AddCounter(mesh, width: 1.6f, Palette.Lagoon);
        using var _ = mesh.PushScale(x: 1.5f);
        mesh.SetPaint(Palette.Milk).AddRevolved(new(0, WorktopHeight, -.08f), segments: 32, edgeRadius: .03f, bowl);
        mesh.DrawWaterSurface(new(0, WorktopHeight + .07f, -.08f), radius: .36f, segments: 24);
    });

    public static readonly Model TapFoot =
        Model.Create(static mesh => mesh.SetPaint(Steel).AddCylinder(radius: .07f, height: .22f, edgeRadius: .02f, segments: 14));

    public static readonly Model Cooker = Model.Create(static mesh =>
    {
        AddCounter(mesh, width: 1.5f, Palette.Honey);
        mesh.SetPaint(Palette.Night).AddStandingBox(0, WorktopHeight, -.03f, new(1.3f, .05f, .88f), edgeRadius: .02f);
        using (mesh.PushTransform(.1f, WorktopHeight + .05f, -.05f))
            mesh.SetPaint(Palette.Carrot.Unlit()).AddFlatRing(radius: .37f, thickness: .03f);
    });

    public static readonly Model Pot = Model.Create(static mesh =>
    {
        Vector2[] profile = [new(0, 0), new(.44f, 0), new(.5f, .44f), new(.55f, .46f), new(.55f, .52f), new(.45f, .52f), new(.43f, .38f)];
        var soup = Palette.Honey.Mix(Palette.Carrot, .3f);
        mesh.SetPaint(Palette.Poppy).AddRevolved(segments: 36, edgeRadius: .05f, profile);
        mesh.SetPaint(soup).AddRevolved(new(0, .42f, 0), segments: 24, edgeRadius: .005f, new(.46f, 0), new(0, .01f));
        DrawPotHandles(mesh);
        DrawPotDots(mesh);
    });

    public static readonly Model SmallCounter = Model.Create(static mesh => AddCounter(mesh, width: .95f, Palette.Lagoon));

    public static readonly Model Cupboard = Model.Create(static mesh =>
    {
        AddCounter(mesh, width: 1.3f, Palette.Lagoon);
        AddCabinet(mesh, width: 1.3f, from: WorktopHeight, CupboardShelf, hollowTo: 2.3f, top: 2.45f, Wood, cream);
    });

    public static readonly Model Oven = Model.Create(static mesh =>
    {
        var soot = Palette.Night.Mix(Palette.Cocoa, .5f);
        AddCabinet(mesh, width: 1.3f, from: 0, OvenShelf, hollowTo: 2, top: 2.4f, Palette.Carrot, soot);
        mesh.SetPaint(Palette.Carrot.Mix(Palette.Milk, .3f)).AddStandingBox(0, .14f, -.5f, new(1.1f, .86f, .06f), edgeRadius: .03f);
        mesh.SetPaint(Palette.Milk).AddTube(radius: .035f, segments: 8, new(-.3f, .82f, -.58f), new(.3f, .82f, -.58f));
        AddOvenKnob(mesh, x: -.34f, Palette.Milk);
        AddOvenKnob(mesh, x: 0, Palette.Poppy);
        AddOvenKnob(mesh, x: .34f, Palette.Milk);
    });

    public static readonly Model OvenGlow =
        Model.Create(static mesh => mesh.SetPaint(new Colour(0xFF9A30).Unlit()).AddBox(new(1.05f, .78f, .03f), edgeRadius: .01f));

    public static readonly Model OvenDoor = Model.Create(static mesh =>
    {
        var frame = Symbols.CreateRectangle(mesh, width: 1.26f, height: .98f, cornerRadius: .1f);
        var window = Symbols.CreateRectangle(mesh, width: .82f, height: .62f, cornerRadius: .14f, bottom: .18f);
        using var _ = mesh.PushTransform(-.63f, 0, 0);
        mesh.SetPaint(Palette.Milk).AddExtruded(frame, thickness: .1f, edgeRadius: .04f, window);
        mesh.Paint = Palette.Poppy;
        AddHandle(mesh, radius: .045f, x: -.53f, bottom: .25f, top: .73f, doorZ: -.05f, gripZ: -.15f);
    });

    public static readonly Model Fridge = Model.Create(static mesh =>
    {
        AddCabinet(mesh, width: 1.35f, from: 0, FridgeShelf, hollowTo: 2.3f, top: 2.5f, Palette.Sky, icy.WithGlow(.4f));
        mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .15f)).AddStandingBox(0, .1f, -.53f, new(1.32f, 1, .16f), edgeRadius: .07f, steps: 3);
        mesh.Paint = Palette.Milk;
        AddHandle(mesh, radius: .04f, x: -.5f, bottom: .55f, top: .95f, doorZ: -.6f, gripZ: -.69f);
    });

    public static readonly Model FridgeDoor = Model.Create(static mesh =>
    {
        using var _ = mesh.PushTransform(-.66f, 0, 0);
        mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .15f)).AddStandingBox(new(1.32f, 1.32f, .16f), edgeRadius: .07f, steps: 3);
        mesh.Paint = Palette.Milk;
        AddHandle(mesh, radius: .04f, x: -.5f, bottom: .15f, top: .7f, doorZ: -.07f, gripZ: -.17f);
        using (mesh.PushTransform(new Vector3(.12f, .72f, -.085f), roll: -8)) DrawPinnedPicture(mesh);
        DrawBottleRack(mesh);
    });

    static void DrawPotHandles(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        mesh.ForBothSides(1, side =>
        {
            float potX = side * .48f;
            float gripX = side * .66f;
            mesh.AddTube(radius: .04f, segments: 8, new(potX, .38f, -.15f), new(gripX, .4f, -.1f), new(gripX, .4f, .1f),
                new(potX, .38f, .15f));
        });
    }

    /// <summary>Adds two rings of dots around the pot to the mesh. The upper ring is slightly wider, like the pot itself.</summary>
    static void DrawPotDots(MeshBuilder mesh)
    {
        foreach (var (i, direction) in Angle.Directions(12).Index())
        {
            int ring = i % 2;
            float distance = .462f + ring * .02f;
            float height = .14f + ring * .15f;
            var position = new Vector3(direction.X, 0, direction.Y) * distance + Vector3.UnitY * height;
            mesh.AddDot(position, outward: new(direction.X, -.13f, direction.Y), radius: .05f);
        }
    }

    static void AddOvenKnob(MeshBuilder mesh, float x, Colour colour)
    {
        using var _ = mesh.PushTransform(x, OvenKnobsHeight, -.5f);
        mesh.SetPaint(colour).AddUprightDisc(radius: .09f, thickness: .08f, edgeRadius: .03f, segments: 16);
    }

    /// <summary>Adds a vertical door handle whose ends are bent towards the door.</summary>
    static void AddHandle(MeshBuilder mesh, float radius, float x, float bottom, float top, float doorZ, float gripZ)
    {
        const float Bend = .05f;
        mesh.AddTube(radius, segments: 8, new(x, bottom, doorZ), new(x, bottom + Bend, gripZ), new(x, top - Bend, gripZ),
            new(x, top, doorZ));
    }

    static void DrawPinnedPicture(MeshBuilder mesh)
    {
        mesh.AddBox(new(.55f, .62f, .02f), edgeRadius: .008f);
        using (mesh.PushTransform(0, -.03f, -.015f))
            mesh.SetPaint(Palette.Poppy).AddExtruded(Symbols.CreateHeart(mesh, radius: .18f), thickness: .02f, edgeRadius: .008f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, .27f, -.02f), radius: .06f, detail: 4);
    }

    static void DrawBottleRack(MeshBuilder mesh)
    {
        Vector2[] bottle = [new(0, 0), new(.08f, 0), new(.08f, .3f), new(.04f, .42f), new(0, .42f)];
        mesh.SetPaint(Palette.Milk).AddStandingBox(0, .25f, .16f, new(1, .14f, .18f), edgeRadius: .04f);
        foreach (var (x, colour) in new[] { (-.3f, Palette.Carrot), (0, Palette.Milk), (.3f, Palette.Lime) })
            mesh.SetPaint(colour).AddRevolved(new(x, .3f, .16f), segments: 12, edgeRadius: .03f, bottle);
    }

    static void AddCounter(MeshBuilder mesh, float width, Colour doors)
    {
        mesh.SetPaint(cream).AddStandingBox(new(width, WorktopHeight - .08f, 1), edgeRadius: .04f);
        mesh.SetPaint(Wood).AddStandingBox(0, WorktopHeight - .1f, -.02f, new(width, .1f, 1.08f), edgeRadius: .04f);
        mesh.ForBothSides(width / 4, x =>
        {
            mesh.SetPaint(doors).AddStandingBox(x, .1f, -.5f, new(width / 2 - .08f, WorktopHeight - .28f, .07f), edgeRadius: .035f);
            mesh.SetPaint(Palette.Milk).AddSphere(new(MathF.CopySign(.12f, x), .62f, -.57f), radius: .045f, detail: 3);
        });
    }

    /// <summary>Adds a cabinet with a compartment that is open at the front.</summary>
    static void AddCabinet(MeshBuilder mesh, float width, float from, float shelf, float hollowTo, float top, Colour colour, Paint inside)
    {
        mesh.SetPaint(colour).AddStandingBox(0, from, 0, new(width, shelf - from - .01f, 1), edgeRadius: .06f);
        mesh.AddStandingBox(0, hollowTo, 0, new(width, top - hollowTo, 1), edgeRadius: .07f);
        mesh.ForBothSides(width / 2 - .05f,
            x => mesh.AddStandingBox(x, shelf - .1f, 0, new(.1f, hollowTo - shelf + .2f, .98f), edgeRadius: .04f));
        mesh.SetPaint(inside).AddStandingBox(0, shelf - .05f, .4f, new(width - .14f, hollowTo - shelf + .1f, .08f), edgeRadius: .02f);
        mesh.AddStandingBox(0, shelf - .04f, 0, new(width - .18f, .04f, .92f), edgeRadius: .015f);
    }
}
