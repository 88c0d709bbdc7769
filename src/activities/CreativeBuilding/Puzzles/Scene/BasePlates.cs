using Mobbi.CreativeBuilding.Models;

namespace Mobbi.CreativeBuilding;

/// <summary>Shapes of the base plates on which the brick models stand. Each has a decorated front and pegs on top.</summary>
static class BasePlates
{
    /// <summary>Default width of a base plate, in pegs.</summary>
    public const int Pegs = 10;

    /// <summary>Default height of a base plate, in layers.</summary>
    public const int Layers = 3;

    public const float Depth = BrickParts.Depth + .3f;

    /// <summary>Y coordinate of a base plate's top, on which the models stand, in units.</summary>
    public const float Top = Layers * Grid.LayerHeight;

    const float FrontZ = -Depth / 2;

    /// <summary>Creates a base plate with a decorated front.</summary>
    /// <param name="front">Draws the decoration onto the front. Called with the mesh and the size of the front.</param>
    /// <param name="pegs">Width of the base plate, in pegs.</param>
    /// <param name="layers">Height of the base plate, in layers.</param>
    public static BrickShape CreateBoard(Action<MeshBuilder, Vector2> front, int pegs = Pegs, int layers = Layers) =>
        new("Board", new('o', pegs), layers, (mesh, size) =>
        {
            mesh.AddStandingBox(new(size.X, size.Y, Depth), edgeRadius: .18f);
            using (mesh.PushTransform(0, 0, FrontZ)) front(mesh, size);
        });

    /// <summary>Decorates the front of a base plate with icing or snow that drips from the top.</summary>
    public static void AddDrips(MeshBuilder mesh, Vector2 size)
    {
        using var _ = mesh.PushTransform(new(0, size.Y, 0), roll: 180);
        AddWave(mesh, size, Palette.Milk, height: size.Y * .42f, amplitude: .16f, thickness: .2f, phase: 1.57f);
    }

    public static void AddSuds(MeshBuilder mesh, Vector2 size)
    {
        mesh.SetPaint(Palette.Milk);
        for (int i = 0; i < 15; i++)
        {
            float x = (i - 7) * .52f;
            float radius = .24f + .06f * (i * 5 % 4);
            float y = size.Y - .2f - radius * (1 + i % 2);
            mesh.AddSphere(new(x, y, 0), new Vector3(radius, radius, .2f), detail: 5);
        }
    }

    public static void AddBeads(MeshBuilder mesh, Vector2 size)
    {
        Colour[] colours = [Palette.Poppy, Palette.Carrot, Palette.Honey, Palette.Lime, Palette.Ocean];
        const int BeadCount = 10;
        for (int i = 0; i < BeadCount; i++)
        {
            float x = (i - (BeadCount - 1) / 2f) * Grid.PegSpacing;
            mesh.SetPaint(colours[i % colours.Length]).AddSphere(new(x, size.Y / 2, 0), new Vector3(.28f, .28f, .16f), detail: 5);
        }
    }

    public static void AddZigzag(MeshBuilder mesh, Vector2 size)
    {
        const int ToothCount = 9;
        const float ToothSpacing = .8f;
        for (int i = 0; i < ToothCount; i++)
        {
            // Every other triangle stands on its tip.
            float x = (i - (ToothCount - 1) / 2f) * ToothSpacing;
            using var _ = mesh.PushTransform(new(x, size.Y / 2, 0), roll: 180 * i);
            mesh.SetPaint(i % 2 == 0 ? Palette.Honey : Palette.Milk);
            mesh.AddExtruded(mesh.RoundedOutline(.06f, new(-.55f, -.4f), new(.55f, -.4f), new(0, .4f)), thickness: .12f, edgeRadius: .04f);
        }
    }

    public static void AddWater(MeshBuilder mesh, Vector2 size)
    {
        var deepColour = Palette.Ocean.Mix(Palette.Sky, .45f);
        AddWave(mesh, size, Palette.Sky, height: size.Y * .62f, amplitude: .16f, thickness: .16f, phase: 0);
        AddWave(mesh, size, deepColour, height: size.Y * .34f, amplitude: .16f, thickness: .28f, phase: 1.6f);
        AddWaterLily(-2.9f, Palette.Blossom);
        AddWaterLily(2.6f, Palette.Milk);

        void AddWaterLily(float x, Colour colour)
        {
            mesh.SetPaint(Palette.Leaf).AddSphere(new(x, size.Y * .68f, -.24f), new Vector3(.5f, .06f, .3f), detail: 6);
            mesh.SetPaint(colour).AddSphere(new(x, size.Y * .74f, -.26f), new Vector3(.2f, .15f, .18f), detail: 5);
        }
    }

    public static void AddSea(MeshBuilder mesh, Vector2 size)
    {
        var paleColour = Palette.Sky.Mix(Palette.Milk, .2f);
        var deepColour = Palette.Lagoon.Mix(Palette.Sky, .3f);
        AddWave(mesh, size, paleColour, height: size.Y * .66f, amplitude: .2f, thickness: .16f, phase: 0);
        AddWave(mesh, size, deepColour, height: size.Y * .42f, amplitude: .2f, thickness: .3f, phase: 2);
        AddFish(-2.3f);
        AddFish(1.4f);

        void AddFish(float x)
        {
            mesh.SetPaint(Palette.Carrot).AddSphere(new(x, size.Y * .2f, -.34f), new Vector3(.34f, .18f, .08f), detail: 6);
            var tail = mesh.RoundedOutline(.04f, new(-.1f, 0), new(.2f, -.18f), new(.2f, .18f));
            using (mesh.PushTransform(x + .38f, size.Y * .2f, -.34f)) mesh.AddExtruded(tail, thickness: .1f, edgeRadius: .04f);
            mesh.SetPaint(Palette.Night).AddSphere(new(x - .17f, size.Y * .23f, -.42f), radius: .035f, detail: 3);
        }
    }

    public static void AddGarden(MeshBuilder mesh, Vector2 size)
    {
        const float FlowerSpacing = .82f;
        Colour[] colours = [Palette.Poppy, Palette.Milk, Palette.Blossom];
        mesh.SetPaint(Palette.Cocoa.Mix(Palette.Carrot, .2f));
        using (mesh.PushTransform(0, .06f, -.02f)) mesh.AddStandingBox(new(size.X - .1f, size.Y * .42f, .16f), edgeRadius: .08f);
        int flowers = (int)(size.X / FlowerSpacing);
        for (int i = 0; i < flowers; i++)
        {
            float x = (i - (flowers - 1) / 2f) * FlowerSpacing;
            float height = size.Y * (.5f + .1f * (i % 3));
            AddFlower(mesh, x, height, colours[i % 3]);
        }
    }

    public static void AddRailway(MeshBuilder mesh, Vector2 size)
    {
        const int SleeperCount = 10;
        const float SleeperSpacing = .78f;
        mesh.SetPaint(Palette.Cocoa);
        for (int i = 0; i < SleeperCount; i++)
            using (mesh.PushTransform((i - (SleeperCount - 1) / 2f) * SleeperSpacing, size.Y * .18f, -.04f))
                mesh.AddStandingBox(new(.36f, size.Y * .6f, .16f), edgeRadius: .06f);
        mesh.SetPaint(Palette.Night.Mix(Palette.Milk, .5f));
        foreach (float y in stackalloc[] { .3f, .62f })
            using (mesh.PushTransform(0, size.Y * y, -.14f)) mesh.AddBox(new(size.X + .1f, .13f, .12f), edgeRadius: .05f);
    }

    public static void AddLaunchPad(MeshBuilder mesh, Vector2 size)
    {
        const float StripeSpacing = .84f, LampSpacing = 1.7f;
        for (int i = 0; i < 9; i++)
        {
            mesh.SetPaint(i % 2 == 0 ? Palette.Honey : Palette.Night);
            var stripe = mesh.RoundedOutline(.03f, new(-.52f, -.25f), new(.3f, -.25f), new(.52f, .25f), new(-.3f, .25f));
            using (mesh.PushTransform((i - 4) * StripeSpacing, size.Y * .52f, 0))
                mesh.AddExtruded(stripe, thickness: .12f, edgeRadius: .04f);
        }
        // The lamps below the stripes.
        mesh.SetPaint(Palette.Sky.WithGlow(.8f, coloured: true));
        for (int i = 0; i < 5; i++) mesh.AddSphere(new((i - 2) * LampSpacing, size.Y * .14f, -.02f), radius: .12f, detail: 4);
    }

    public static void AddRoad(MeshBuilder mesh, Vector2 size)
    {
        const float DashSpacing = 1.3f;
        mesh.SetPaint(Palette.Night.Mix(Palette.Milk, .25f));
        using (mesh.PushTransform(0, size.Y * .14f, -.02f)) mesh.AddStandingBox(new(size.X - .1f, size.Y * .56f, .12f), edgeRadius: .06f);
        mesh.SetPaint(Palette.Milk);
        for (int i = 0; i < 6; i++)
            using (mesh.PushTransform((i - 2.5f) * DashSpacing, size.Y * .42f, -.08f))
                mesh.AddBox(new(.72f, .14f, .06f), edgeRadius: .025f);
    }

    public static void AddStones(MeshBuilder mesh, Vector2 size)
    {
        // Every other row is shifted, as in a brick wall.
        const float RowShift = .4f;
        const float StoneSpacing = .95f;
        var random = new Random(3);
        for (int row = 0; row < 3; row++)
        {
            float shift = row % 2 == 0 ? 0 : RowShift;
            for (int i = 0; i < 8; i++)
            {
                mesh.SetPaint(Palette.Milk.Mix(Palette.Plum, .2f + .14f * random.NextSingle()));
                float x = (i - 3.5f + shift - RowShift / 2) * StoneSpacing;
                using (mesh.PushTransform(x, .12f + row * size.Y * .27f, 0))
                    mesh.AddStandingBox(new(.86f, size.Y * .24f, .16f), edgeRadius: .08f);
            }
        }
    }

    public static void AddCaves(MeshBuilder mesh, Vector2 size)
    {
        AddCave(-2.4f, width: 1.1f);
        AddCave(.3f, width: 1.5f);
        AddCave(2.7f, width: 1);

        // Adds a dark cave with a pair of glowing eyes to the front of the base plate.
        void AddCave(float x, float width)
        {
            using var _ = mesh.PushTransform(x, 0, 0);
            Vector2 radii = new(width / 2, size.Y * .4f);
            var arch = BrickParts.GetArc(centre: new(0, .25f), radii, startAngle: 0, endAngle: 180, mesh.GetStepCount(12, min: 6));
            var outline = mesh.RoundedOutline(.05f, [new(-width / 2, 0), new(width / 2, 0), .. arch]);
            mesh.SetPaint(Palette.Night.Mix(Palette.Plum, .4f)).AddExtruded(outline, thickness: .1f, edgeRadius: .03f);
            mesh.SetPaint(Palette.Honey.WithGlow(.7f, coloured: true));
            mesh.ForBothSides(.16f, eyeX => mesh.AddSphere(new(eyeX, .42f, -.07f), new Vector3(.08f, .11f, .05f), detail: 4));
        }
    }

    static void AddFlower(MeshBuilder mesh, float x, float height, Colour colour)
    {
        mesh.SetPaint(Palette.Leaf).AddTube(radius: .045f, segments: 6, new(x, .3f, -.14f), new(x, height, -.16f));
        mesh.SetPaint(colour);
        var corners = Enumerable.Range(0, 10).Select(static i => Angle.Direction(i * 36) * (i % 2 == 0 ? .25f : .16f));
        using (mesh.PushTransform(x, height, -.18f))
            mesh.AddExtruded(mesh.RoundedOutline(.06f, [.. corners]), thickness: .1f, edgeRadius: .04f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(x, height, -.25f), radius: .08f, detail: 4);
    }

    /// <summary>Adds a wave-shaped decoration along the lower edge of a base plate's front face.</summary>
    /// <param name="amplitude">Half the difference in height between the crests and the troughs, in units.</param>
    /// <param name="phase">Phase of the wave, in radians.</param>
    /// <param name="height">Mean height of the wave, in units.</param>
    static void AddWave(MeshBuilder mesh, Vector2 size, Colour colour, float height, float amplitude, float thickness, float phase)
    {
        int steps = mesh.GetStepCount(60, min: 20);
        var crest = Enumerable.Range(0, steps + 1).Select(GetCrestPoint);
        using var _ = mesh.PushTransform(0, 0, -thickness / 2);
        var outline = mesh.RoundedOutline(.03f, [new(-size.X / 2, .04f), new(size.X / 2, .04f), .. crest]);
        mesh.SetPaint(colour).AddExtruded(outline, thickness, edgeRadius: .05f);

        Vector2 GetCrestPoint(int i)
        {
            float x = size.X * (.5f - i / (float)steps);
            return new(x, height + amplitude * MathF.Sin(x * 3.2f + phase));
        }
    }
}
