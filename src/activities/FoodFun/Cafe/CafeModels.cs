namespace Mobbi.FoodFun;

/// <summary>Models of the café, its kitchen and its food, in toy units.</summary>
static class CafeModels
{
    public const float CounterHeight = 1.35f;

    /// <summary>Position of the hinge of the mixer's head, relative to the mixer.</summary>
    public static readonly Vector3 MixerHinge = new(-1.05f, 3, 0);

    /// <summary>Position of the hinge of the oven's door, relative to the oven.</summary>
    public static readonly Vector3 OvenHinge = new(1.05f, 1.85f, -1.02f);

    static readonly Colour wall = new(0xF8C888);
    static readonly Colour copper = new(0xE88848);
    static readonly Colour mixerGlaze = Palette.Lagoon.Mix(Palette.Sky, .3f);

    /// <summary>Model of the café, with an open front below its awning. The back wall is at z = 0.</summary>
    public static readonly Toy House = new()
    {
        Name = "Café",
        CollisionShapes = [],
        Model = Model.Create(static mesh =>
        {
            mesh.SetPaint(wall.WithGloss(.1f).WithGlow(.3f, coloured: true))
                .AddStandingBox(0, 0, .6f, new(13, 6.4f, 1.2f), edgeRadius: .1f);
            DrawWallTiles(mesh);
            DrawFrontFrame(mesh);
            using (mesh.PushTransform(0, 6.3f, -.85f)) mesh.AddAwning(width: 13.4f, depth: 1.5f, stripeCount: 17, Palette.Poppy);
            DrawShelf(mesh);
            using (mesh.PushTransform(new Vector3(0, 6.75f, 0), scale: 1.1f)) ShopSigns.DrawCake(mesh);
        }),
    };

    static void DrawWallTiles(MeshBuilder mesh)
    {
        const float Spacing = .82f;
        const float TileSize = .79f;
        const int ColumnCount = 15, RowCount = 3;
        for (int column = 0; column < ColumnCount; column++)
            for (int row = 0; row < RowCount; row++)
            {
                Colour glaze = (column + row) % 2 == 0 ? new(0xF08868) : new(0xC03850);
                mesh.SetPaint(glaze.WithGlow(.25f, coloured: true));
                float x = (column - ColumnCount / 2) * Spacing;
                mesh.AddStandingBox(x, row * Spacing, 0, new(TileSize, TileSize, .14f), edgeRadius: .05f, steps: 1);
            }
    }

    static void DrawFrontFrame(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Berry).ForBothSides(6.45f, x => mesh.AddStandingBox(x, 0, -.1f, new(.6f, 6.4f, 1.6f), edgeRadius: .12f));
        mesh.AddStandingBox(0, 6.2f, .2f, new(13.8f, .6f, 2.2f), edgeRadius: .16f);
    }

    static void DrawShelf(MeshBuilder mesh) =>
        mesh.SetPaint(Palette.Cocoa.WithGloss(.3f)).AddStandingBox(3.6f, 3.5f, -.3f, new(4.2f, .14f, .7f), edgeRadius: .05f);

    public static readonly Toy Counter = new()
    {
        Name = "Counter",
        Model = Model.Create(static mesh =>
        {
            mesh.SetPaint(Palette.Blossom).AddStandingBox(new(2.7f, CounterHeight - .15f, 1.2f), edgeRadius: .12f);
            mesh.SetPaint(Palette.Milk).AddStandingBox(0, CounterHeight - .2f, 0, new(3, .2f, 1.5f), edgeRadius: .09f);
            using (mesh.PushTransform(0, .6f, -.62f))
                mesh.AddExtruded(Symbols.CreateHeart(mesh, radius: .36f), thickness: .1f, edgeRadius: .04f);
        }),
    };

    /// <summary>Model of the mixer on its cupboard, without its head. The bowl stands at a height of 1.2 toy units.</summary>
    public static readonly Toy Mixer = new()
    {
        Name = "Mixer",
        Model = Model.Create(static mesh =>
        {
            mesh.SetPaint(Palette.Straw.WithGloss(.3f)).AddStandingBox(-.2f, 0, 0, new(2.7f, 1, 1.8f), edgeRadius: .1f);
            mesh.SetPaint(mixerGlaze).AddStandingBox(-.25f, 1, 0, new(2.3f, .2f, 1.4f), edgeRadius: .09f);
            mesh.AddStandingBox(MixerHinge.X, 1, 0, new(.65f, 2.1f, .9f), edgeRadius: .26f, steps: 3);
            mesh.SetPaint(Palette.Poppy).AddSphere(new(MixerHinge.X, 2, -.45f), radius: .2f, detail: 4);
        }),
    };

    public static readonly Model MixerHead = Model.Create(static mesh =>
    {
        mesh.SetPaint(mixerGlaze).AddBox(.7f, .1f, 0, new(2.2f, .8f, .95f), edgeRadius: .38f, steps: 4);
        mesh.SetPaint(Palette.Milk).AddBox(1.05f, .1f, 0, new(.22f, .86f, 1), edgeRadius: .1f);
    });

    public static readonly Toy Oven = new()
    {
        Name = "Oven",
        CollisionShapes =
        [
            CollisionShape.Box(new(2.7f, 1.1f, 2), new(0, 3.25f, 0)),
            CollisionShape.Box(new(2.7f, 1, 2), new(0, .5f, 0)),
            CollisionShape.Box(new(2.7f, 3, .2f), new(0, 1.5f, .9f)),
        ],
        Model = Model.Create(static mesh =>
        {
            DrawOvenBody(mesh);
            DrawOvenButtons(mesh);
            DrawOvenPipe(mesh);
        }),
    };

    static void DrawOvenBody(MeshBuilder mesh)
    {
        var body = Symbols.CreateRectangle(mesh, width: 2.7f, height: 3.7f, cornerRadius: .35f);
        var opening = Symbols.CreateRectangle(mesh, width: 2, height: 1.6f, cornerRadius: .2f, bottom: 1.05f);
        mesh.SetPaint(Palette.Poppy).AddExtruded(body, thickness: 2, edgeRadius: .14f, opening);
        mesh.SetPaint(copper.WithGlow(.7f, coloured: true)).AddStandingBox(0, .9f, .85f, new(2.2f, 1.9f, .2f), edgeRadius: .04f, steps: 1);
    }

    static void DrawOvenButtons(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).AddBox(0, 3.15f, -1, new(2.2f, .6f, .1f), edgeRadius: .05f);
        DrawButton(-.65f, Palette.Honey);
        DrawButton(0, Palette.Lagoon);
        DrawButton(.65f, Palette.Honey);

        void DrawButton(float x, Colour colour) =>
            mesh.SetPaint(colour).AddSphere(new(x, 3.15f, -1.08f), new Vector3(.2f, .2f, .13f), detail: 4);
    }

    static void DrawOvenPipe(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night.Mix(Palette.Milk, .3f));
        mesh.AddTube(radius: .24f, segments: 10, new(0, 3.6f, .3f), new(0, 4.6f, .3f), new(0, 5, 1));
    }

    /// <summary>Model of the oven's door: a frame with a window, to the left of its hinge.</summary>
    public static readonly Model OvenDoor = Model.Create(static mesh =>
    {
        using var _ = mesh.PushTransform(-1.05f, 0, -.06f);
        var frame = Symbols.CreateRectangle(mesh, width: 2.2f, height: 1.8f, cornerRadius: .22f, bottom: -.9f);
        var window = Symbols.CreateRectangle(mesh, width: 1.5f, height: 1.25f, cornerRadius: .3f, bottom: -.62f);
        mesh.SetPaint(Palette.Milk).AddExtruded(frame, thickness: .16f, edgeRadius: .06f, window);
        mesh.SetPaint(Palette.Honey).AddTube(radius: .08f, segments: 7, new(-.92f, -.45f, -.16f), new(-.92f, .45f, -.16f));
    });

    public static readonly Toy Pot = CreateProp("Pot", static mesh => mesh.AddOpenBowl(radius: .72f, height: .8f, Palette.Honey));

    public static readonly Model Lumps = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Milk.WithGloss(0)).AddSphere(new(-.1f, .66f, .05f), new Vector3(.48f, .34f, .48f), detail: 4);
        mesh.SetPaint(Palette.Carrot).AddSphere(new(.3f, .8f, -.2f), radius: .2f, detail: 4);
        mesh.SetPaint(Palette.Poppy).AddSphere(new(-.25f, .88f, -.3f), radius: .15f, detail: 3);
    });

    public static readonly Model Batter =
        Model.Create(static mesh => mesh.SetPaint(Palette.Straw.Mix(Palette.Blossom, .4f)).AddSwirl(new(0, .66f, 0), radius: .6f));

    public static readonly Model Cream = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Milk).AddSwirl(new(0, 1.08f, 0), radius: .4f);
        mesh.SetPaint(Palette.Poppy).AddSphere(new(0, 1.55f, 0), radius: .11f, detail: 3);
    });

    public static Toy CreateDrink(Colour colour) => CreateProp("Drink", mesh =>
    {
        mesh.SetPaint(colour).AddRevolved(segments: 20, edgeRadius: .06f, new(0, .1f), new(.28f, .1f), new(.42f, 1.05f), new(0, 1.05f));
        mesh.SetPaint(Palette.Milk).AddCylinder(radius: .36f, height: .12f);
        using (mesh.PushTransform(0, 1.03f, 0)) mesh.AddFlatRing(radius: .41f, thickness: .045f);
        mesh.SetPaint(Palette.Sky).AddTube(radius: .05f, segments: 6, new(.15f, .9f, 0), new(.28f, 1.45f, 0), new(.5f, 1.6f, 0));
    });

    static Toy CreateProp(string name, Action<MeshBuilder> draw) => new() { Name = name, Model = Model.Create(draw) };
}
