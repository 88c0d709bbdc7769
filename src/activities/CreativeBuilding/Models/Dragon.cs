using static Mobbi.CreativeBuilding.Models.BrickParts;

namespace Mobbi.CreativeBuilding.Models;

static class Dragon
{
    static readonly Colour bodyColour = Palette.Lime.Mix(Palette.Leaf, .35f);
    static readonly Colour bellyColour = Palette.Honey.Mix(Palette.Milk, .35f);
    static readonly Colour spikeColour = Palette.Carrot;

    static readonly BrickShape foot = new("Dragon's foot", pegs: "oo", layers: 2, static (mesh, size) =>
    {
        mesh.AddBody(size, bottomLeftRadius: .2f, bottomRightRadius: .2f);
        AddClaws(mesh, left: -size.X / 2);
    });

    static readonly BrickShape belly = new("Dragon's belly", pegs: "oooooo", layers: 4, static (mesh, size) =>
    {
        mesh.AddBody(size, bottomLeftRadius: 1, bottomRightRadius: .8f, topLeftRadius: .2f);
        AddBellyPlate(mesh, y: size.Y * .4f);
    });

    static readonly BrickShape tail = new("Dragon's tail", pegs: "o.", layers: 3, static (mesh, size) =>
    {
        float half = size.X / 2;
        mesh.AddBoard(Depth * .8f,
        [
            new(-half, 0),
            .. mesh.GetRoundedCorner(new(half, 0), radius: .6f, startAngle: -90),
            new(half + .25f, size.Y + .5f),
            new(half - .2f, size.Y * .72f),
            new(.05f, size.Y - .3f),
            new(0, size.Y),
            new(-half, size.Y),
        ]);
    });

    static readonly BrickShape neck = new("Dragon's neck", pegs: "oo", layers: 3, static (mesh, size) =>
    {
        mesh.AddBody(size);
        for (int i = 0; i < 3; i++) mesh.AddStrip(-.4f, size.Y * (.2f + .3f * i), width: .62f, size.Y * .24f, bellyColour, thickness: .1f);
    });

    static readonly BrickShape head = new("Dragon's head", pegs: "..oo", layers: 4, static (mesh, size) =>
    {
        mesh.AddBody(size, bottomLeftRadius: .35f, bottomRightRadius: .2f, topRightRadius: .3f, topLeftRadius: .9f);
        mesh.AddEye(.34f, size.Y * .66f, radius: .34f);
        mesh.AddSpot(-1.2f, size.Y * .55f, radius: .1f, Palette.Pine, thickness: .04f);
        mesh.AddSmile(-.75f, size.Y * .3f, width: 1.3f, depth: .18f);
        AddTeeth(mesh, y: size.Y * .2f);
        mesh.AddSpot(.62f, size.Y * .3f, radius: .2f, Palette.Blossom, thickness: .03f);
    });

    static readonly BrickShape wing = new("Dragon's wing", pegs: "oo", layers: 3, static (mesh, size) =>
    {
        mesh.AddBody(size);
        AddWing(mesh);
    });

    static readonly BrickShape hump =
        new("Dragon's back", pegs: "oo", layers: 2, static (mesh, size) => mesh.AddBody(size, topRightRadius: .5f));

    static readonly BrickShape scale = new("Scale", pegs: ".", layers: 2, static (mesh, size) =>
    {
        var outline = mesh.RoundedOutline(.12f, new(-.36f, 0), new(.36f, 0), new(.34f, .45f), new(.12f, size.Y), new(-.26f, .5f));
        mesh.AddExtruded(outline, thickness: .6f, edgeRadius: .16f);
    });

    static readonly BrickShape horn = new("Horn", pegs: ".", layers: 2,
        static (mesh, size) => mesh.AddTube(16, static t => .26f * (1 - .8f * t), new(0, .1f, 0), new(.05f, .5f, 0), new(.36f, size.Y, 0)));

    static void AddClaws(MeshBuilder mesh, float left)
    {
        mesh.SetPaint(Palette.Milk);
        for (int i = 0; i < 3; i++)
            mesh.AddSphere(new(left + .28f + i * .42f, .12f, FrontZ - .04f), new Vector3(.14f, .14f, .2f), detail: 4);
    }

    static void AddBellyPlate(MeshBuilder mesh, float y)
    {
        using var _ = mesh.PushTransform(-.75f, y, FrontZ + .02f);
        mesh.SetPaint(bellyColour).AddSphere(default, new Vector3(1.25f, .62f, .14f), detail: 8);
        mesh.SetPaint(bellyColour.Mix(spikeColour, .3f));
        for (int i = -1; i <= 1; i++)
            using (mesh.PushTransform(i * .5f, 0, -.12f)) mesh.AddBox(new(.07f, .8f, .05f), edgeRadius: .02f, steps: 1);
    }

    static void AddTeeth(MeshBuilder mesh, float y)
    {
        mesh.SetPaint(Palette.Milk);
        foreach (float x in stackalloc[] { -1.1f, -.45f })
            mesh.AddSphere(new(x, y, FrontZ - .03f), new Vector3(.09f, .13f, .05f), detail: 4);
    }

    static void AddWing(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(-.2f, .35f, FrontZ - .14f);
        Vector2[] outline =
        [
            new(-.3f, 0), new(.5f, -.1f), new(1, .5f), new(1.6f, .55f), new(1.8f, 1.3f),
            new(2.5f, 1.5f), new(2.3f, 2.6f), new(1, 2.3f), new(0, 1.3f),
        ];
        mesh.SetPaint(Palette.Plum).AddExtruded(mesh.RoundedOutline(.1f, outline), thickness: .2f, edgeRadius: .08f);
        // The bones of the wing.
        mesh.SetPaint(Palette.Plum.Mix(Palette.Blossom, .5f));
        mesh.AddTube(radius: .08f, segments: 8, new(0, .2f, -.1f), new(.8f, 1.5f, -.1f), new(2.2f, 2.45f, -.1f));
        mesh.AddTube(radius: .06f, segments: 8, new(0, .2f, -.1f), new(1, .9f, -.1f), new(1.75f, 1.3f, -.1f));
    }

    public static readonly ModelPlan Plan = ModelPlan.Stack("Dragon", "dragon_roar",
        (foot, bodyColour, X: 1),
        (foot, bodyColour, X: 5),
        (tail, bodyColour, X: 7),
        (belly, bodyColour, X: 1),
        (neck, bodyColour, X: 1),
        (wing, bodyColour, X: 3),
        (hump, bodyColour, X: 5),
        (scale, spikeColour, X: 5),
        (scale, spikeColour, X: 7),
        (head, bodyColour, X: 0),
        (horn, Palette.Milk, X: 2),
        (horn, Palette.Milk, X: 3));
}
