using static Mobbi.PlayHouse.FurnitureExtensions;

namespace Mobbi.PlayHouse;

/// <summary>Models of the bedroom furniture. The foot of the bed points along +z.</summary>
static class BedroomModels
{
    static readonly Colour[] patchColours = [Palette.Poppy, Palette.Honey, Palette.Lagoon, Palette.Blossom, Palette.Carrot];

    public static readonly Model BedFrame = Model.Create(static mesh =>
    {
        mesh.SetPaint(Wood).AddStandingBox(0, .14f, 0, new(1.66f, .22f, 2.8f), edgeRadius: .06f);
        DrawBedEnd(mesh, z: -1.42f, height: 1.45f);
        DrawBedEnd(mesh, z: 1.42f, height: .78f);
    });

    /// <summary>Model of the mattress and the pillow. The origin is at the top of the mattress.</summary>
    public static readonly Model Mattress = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddStandingBox(0, -.28f, 0, new(1.54f, .28f, 2.72f), edgeRadius: .1f, steps: 3);
        DrawPillow(mesh);
    });

    /// <summary>Model of the main part of the blanket. It is one unit long and extends from the origin along -z.</summary>
    public static readonly Model Quilt = Model.Create(static mesh =>
    {
        const int ColumnCount = 7;
        const int RowCount = 5;
        for (int column = 0; column < ColumnCount; column++)
        {
            var start = QuiltPoint(column / (float)ColumnCount);
            var end = QuiltPoint((column + 1f) / ColumnCount);
            for (int row = 0; row < RowCount; row++)
                DrawPatch(start, end, row, patchColours[(column * 2 + row) % patchColours.Length]);
        }
        mesh.SetPaint(Palette.Poppy.WithGloss(.1f)).AddStandingBox(0, 0, -.5f, new(1.3f, .38f, .98f), edgeRadius: .1f);

        void DrawPatch(Vector3 start, Vector3 end, int row, Colour colour)
        {
            var offset = end - start;
            float slope = float.RadiansToDegrees(MathF.Atan2(offset.Y, offset.X));
            Vector3 size = new(offset.Length() + .06f, .12f, 1.08f / RowCount);
            var centre = (start + end) / 2 - Vector3.UnitZ * ((row + .5f) / RowCount);
            using var _ = mesh.PushTransform(centre, roll: slope);
            mesh.SetPaint(colour.WithGloss(.1f)).AddBox(size, edgeRadius: .04f);
        }
    });

    public static readonly Model Hem = Model.Create(static mesh =>
    {
        const int SegmentCount = 12;
        Vector3[] path = [.. Enumerable.Range(0, SegmentCount + 1).Select(i => QuiltPoint(i / (float)SegmentCount))];
        mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddTube(radius: .1f, segments: 10, path);
    });

    public static readonly Model Nightstand = HouseModels.CreateChest(drawerY: .42f, Palette.Sky);

    /// <summary>Model of a toy house with an open front at the origin. The opening is between -0.7 and 0.7 on the x axis.</summary>
    public static readonly Model ToyHouse = Model.Create(static mesh =>
    {
        DrawToyHouseFront(mesh);
        mesh.ForBothSides(.95f, x => mesh.AddStandingBox(x, 0, .65f, new(.1f, 1.95f, 1.3f), edgeRadius: .04f));
        mesh.SetPaint(Palette.Honey.Mix(Palette.Milk, .5f).WithGlow(.35f))
            .AddStandingBox(0, 0, 1.25f, new(1.9f, 2, .08f), edgeRadius: .03f);
        mesh.ForBothSides(.58f, x => DrawToyHouseRoof(mesh, x));
        using (mesh.PushTransform(0, 2.27f, -.06f))
            mesh.SetPaint(Palette.Honey.WithGlow(.7f))
                .AddExtruded(Symbols.CreateHeart(mesh, radius: .17f), thickness: .08f, edgeRadius: .03f);
    });

    /// <summary>Model of the door of the toy house. It has a window and is hinged at its left edge.</summary>
    public static readonly Model ToyHouseDoor = Model.Create(static mesh =>
    {
        var outline = Symbols.CreateRectangle(mesh, width: 1.4f, height: 1.9f, cornerRadius: .2f);
        var window = Symbols.CreateRectangle(mesh, width: 1.08f, height: 1.42f, cornerRadius: .3f, bottom: .34f);
        using var _ = mesh.PushTransform(.7f, .03f, 0);
        mesh.SetPaint(Palette.Lagoon).AddExtruded(outline, thickness: .08f, edgeRadius: .03f, window);
        mesh.SetPaint(Palette.Milk).AddStandingBox(0, .26f, -.03f, new(1.1f, .07f, .14f), edgeRadius: .03f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(.62f, .8f, -.09f), radius: .08f, detail: 4);
    });

    public static readonly Model NightLight = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Milk).AddTube(radius: .02f, segments: 6, new(0, .35f, 0), new(0, 4, 0));
        mesh.SetPaint(Palette.Plum.Mix(Palette.Sky, .3f)).AddSphere(default, radius: .42f, detail: 8);
        mesh.Paint = Palette.Milk;
        DrawStarsOnSphere(mesh, radius: .4f, size: .12f);
    });

    /// <summary>Model of bright stars, which cover the pale stars of the <see cref="NightLight"/> while it is on.</summary>
    public static readonly Model NightLightStars = Model.Create(static mesh =>
    {
        mesh.Paint = new Colour(0xFFE890).Unlit();
        DrawStarsOnSphere(mesh, radius: .415f, size: .135f);
    });

    /// <summary>Model of an open book that is held upright. Its covers face along +z.</summary>
    public static readonly Model OpenBook = Model.Create(static mesh => mesh.ForBothSides(1, side =>
    {
        var symbol = side < 0 ? Symbols.CreateStar(mesh, radius: .28f) : Symbols.CreateHeart(mesh, radius: .22f);
        using var _ = mesh.PushTransform(0, 0, .1f, yaw: side * 20);
        mesh.SetPaint(Palette.Poppy).AddBox(side * .46f, 0, 0, new(.95f, 1.2f, .08f), edgeRadius: .035f);
        mesh.SetPaint(Palette.Milk).AddBox(side * .43f, .02f, -.08f, new(.84f, 1.14f, .1f), edgeRadius: .03f);
        using (mesh.PushTransform(side * .48f, 0, .05f))
            mesh.SetPaint(Palette.Honey).AddExtruded(symbol, thickness: .06f, edgeRadius: .02f);
    }));

    static void DrawPillow(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(new Vector3(0, .1f, -1.02f), pitch: 12);
        mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .5f).WithGloss(.1f)).AddBox(new(1.2f, .26f, .66f), edgeRadius: .12f, steps: 3);
    }

    /// <summary>Adds the headboard or the footboard of the bed between its two posts to the mesh.</summary>
    static void DrawBedEnd(MeshBuilder mesh, float z, float height)
    {
        float shoulderHeight = height - .35f;
        var board = mesh.RoundedOutline(.3f,
            new(-.8f, 0), new(.8f, 0), new(.8f, shoulderHeight), new(0, height), new(-.8f, shoulderHeight));
        mesh.ForBothSides(.82f, x =>
        {
            mesh.SetPaint(Wood).AddTube(radius: .08f, segments: 10, new(x, .05f, z), new(x, height, z));
            mesh.SetPaint(Palette.Honey).AddSphere(new(x, height + .08f, z), radius: .12f, detail: 5);
        });
        using var _ = mesh.PushTransform(0, .2f, z);
        mesh.SetPaint(Wood.Mix(Palette.Milk, .25f)).AddExtruded(board, thickness: .1f, edgeRadius: .04f);
        using (mesh.PushTransform(0, height - .42f, 0))
            mesh.SetPaint(Palette.Honey.WithGlow(.5f))
                .AddExtruded(Symbols.CreateStar(mesh, radius: .2f), thickness: .17f, edgeRadius: .03f);
    }

    static void DrawToyHouseFront(MeshBuilder mesh)
    {
        var gable = mesh.RoundedOutline(.05f, new(-1, -.1f), new(1, -.1f), new(1, 1.95f), new(0, 2.75f), new(-1, 1.95f));
        var doorway = Symbols.CreateRectangle(mesh, width: 1.4f, height: 1.98f, cornerRadius: .2f, bottom: -.03f);
        mesh.SetPaint(Palette.Blossom.Mix(Palette.Milk, .3f)).AddExtruded(gable, thickness: .1f, edgeRadius: .04f, doorway);
    }

    static void DrawToyHouseRoof(MeshBuilder mesh, float x)
    {
        using var _ = mesh.PushTransform(new Vector3(x, 2.36f, .58f), roll: -MathF.CopySign(38.5f, x));
        mesh.SetPaint(Palette.Poppy).AddBox(new(1.62f, .14f, 1.56f), edgeRadius: .06f);
    }

    /// <summary>Adds the geometry of stars on a sphere, along a spiral from top to bottom.</summary>
    static void DrawStarsOnSphere(MeshBuilder mesh, float radius, float size)
    {
        const int StarCount = 14;
        const float GoldenAngle = 137.5f;
        for (int i = 0; i < StarCount; i++)
        {
            using var heading = mesh.PushTransform(Vector3.Zero, yaw: i * GoldenAngle);
            using var elevation = mesh.PushTransform(Vector3.Zero, pitch: -58 + i * 9);
            using var surface = mesh.PushTransform(0, 0, -radius);
            mesh.AddExtruded(Symbols.CreateStar(mesh, size), thickness: .05f, edgeRadius: .015f);
        }
    }

    /// <summary>Returns a point on the cross section of the blanket.</summary>
    /// <param name="progress">Position across the bed, from 0 at one side to 1 at the other side.</param>
    static Vector3 QuiltPoint(float progress)
    {
        var direction = Angle.Direction(180 - 180 * progress);
        float x = MathF.CopySign(MathF.Pow(MathF.Abs(direction.X), .75f), direction.X) * .82f;
        float y = MathF.Pow(MathF.Abs(direction.Y), .6f) * .46f;
        return new(x, y, 0);
    }
}
