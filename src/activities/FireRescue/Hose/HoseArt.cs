namespace Mobbi.FireRescue;

/// <summary>Models of the hose puzzle. Models on a brick are one unit wide, with the origin on the surface of the tile.</summary>
static class HoseArt
{
    public static readonly Colour Hose = new(0xFFC81E);
    public static readonly Colour Glaze = new(0x1E8E96);
    public static readonly Colour Stone = new(0xF3E4CF);

    const float Thickness = .165f;
    // Z position of the hose's centre line.
    const float HoseZ = -.14f;

    static readonly Vector3 middle = new(0, 0, HoseZ);
    static readonly Vector3 left = middle.Add(x: -.5f);
    static readonly Vector3 right = middle.Add(x: .5f);
    static readonly Vector3 top = middle.Add(y: .5f);
    static readonly Vector3 bottom = middle.Add(y: -.5f);

    public static readonly Model Horizontal = Piece(left, middle, right);
    public static readonly Model Vertical = Piece(top, middle, bottom);

    public static readonly Model BottomRight = CreateBend(bottom, right);
    public static readonly Model BottomLeft = CreateBend(bottom, left);
    public static readonly Model TopLeft = CreateBend(top, left);
    public static readonly Model TopRight = CreateBend(top, right);

    /// <summary>Model of the hose's nozzle with a face, seen from above. It points along +x.</summary>
    public static readonly Model Head = Model.Create(static mesh => DrawHead(mesh, isBlinking: false));
    /// <summary>Model of the hose's nozzle with closed eyes.</summary>
    public static readonly Model BlinkingHead = Model.Create(static mesh => DrawHead(mesh, isBlinking: true));

    /// <summary>Creates the model of the tiled board with its frame. Gold plates mark the cells where the hose can start and end.</summary>
    /// <param name="plates">Column and row of each gold plate.</param>
    public static Model CreateBoard(int size, IReadOnlyList<(int X, int Y)> plates) => Model.Create(mesh =>
    {
        float half = size / 2f;
        var hole = Symbols.CreateBox(mesh, size + .04f, size + .04f, round: .1f, -half - .02f);
        mesh.SetPaint(Stone.WithGloss(.35f)).AddExtruded(Symbols.CreateBox(mesh, size + .5f, size + .5f, round: .3f, -half - .25f),
            .34f, .1f, hole);
        mesh.SetPaint(Glaze.Mix(Palette.Night, .35f)).AddBox(0, 0, .1f, new(size + .1f, size + .1f, .1f), .02f);
        for (int i = 0; i < size * size; i++)
        {
            int x = i % size;
            int y = i / size;
            using var _ = mesh.PushTransform(new Vector3(x + .5f - half, half - y - .5f, 0), pitch: -90);
            bool isPlate = plates.Contains((x, y));
            var glaze = isPlate ? Glaze.Mix(Palette.Night, .3f) : Glaze.Mix(Palette.Sky, (x + y) % 2 * .22f);
            mesh.SetPaint(glaze.WithGloss(.6f)).AddBoxTop(.94f, .94f, .06f);
            if (isPlate) mesh.SetPaint(Palette.Honey.Mix(Palette.Carrot, .35f).WithGloss(1)).AddFlatRing(.34f, .05f);
            else if ((x + y) % 2 == 1) PaintTile(mesh, (x + 3 * y) / 2 % 4);
        }
    });

    /// <summary>Model of a brass nozzle on a bracket. It points along the z axis.</summary>
    public static readonly Model Nozzle = Model.Create(static mesh =>
    {
        using var _ = mesh.PushTransform(default, pitch: 90);
        mesh.SetPaint(Palette.Poppy.WithGloss(.8f))
            .AddRevolved(22, .03f, new(0, -.7f), new(.17f, -.7f), new(.17f, -.5f), new(.13f, -.45f), new(0, -.45f));
        mesh.SetPaint(Palette.Honey.Mix(Palette.Carrot, .3f).WithGloss(1));
        mesh.AddRevolved(22, .03f, new(.12f, -.48f), new(.15f, -.3f), new(.1f, -.08f), new(.15f, -.05f), new(.15f, .02f), new(.09f, .02f),
            new(.08f, -.08f));
    });

    /// <summary>Creates the model of the hose that leads from a hydrant at the origin to the left side of the board.</summary>
    public static Model CreateSupply(Vector3 to) => Model.Create(mesh =>
    {
        const float Scale = .967f;
        float z = HoseZ * Scale;
        Vector3 bend = new(.1f, to.Y - .9f, to.Z + z);
        Vector3 end = to.Add(z: z);
        mesh.SetPaint(Hose.WithGloss(.75f));
        mesh.AddTube(Thickness * Scale, 14,
            Vector3.Zero, new(0, 1.2f, .2f), bend, bend.Add(x: .65f, y: .85f), end.Add(x: -.6f), end.Add(x: .1f));
        mesh.SetPaint(Palette.Poppy.WithGloss(.8f));
        using (mesh.PushTransform(to.Add(x: -.3f, z: z), roll: 90))
            mesh.AddRevolved(20, .03f, new(0, -.2f), new(.23f, -.2f), new(.23f, .2f), new(0, .2f));
    });

    /// <summary>Creates the model of a water pipe from the board to a spout.</summary>
    public static Model CreatePipe(Vector3 from, Vector3 to) =>
        Model.Create(mesh => mesh.SetPaint(Palette.Poppy.WithGloss(.8f)).AddTube(.15f, 14, from, Blend.Lerp(from, to, .5f), to));

    /// <summary>Creates the model of the pale stones at the corner of a house.</summary>
    /// <param name="height">Height up to which the stones reach.</param>
    public static Model CreateQuoins(float height) => Model.Create(mesh =>
    {
        const float Each = .6f;
        mesh.SetPaint(Stone.WithGloss(.2f));
        for (int i = 0; i * Each < height; i++)
            mesh.AddBox(i % 2 * .1f, (i + .5f) * Each, 0, new(.45f + i % 2 * .2f, Each - .03f, .5f), .05f);
    });

    /// <summary>Model of a glazed door with shutters.</summary>
    public static readonly Model Door = Model.Create(static mesh =>
    {
        const float Height = 2.15f, Half = .62f;
        mesh.SetPaint(Stone.WithGloss(.3f)).AddBox(0, Height / 2 + .05f, 0, new(2 * Half + .26f, Height + .2f, .14f), .05f);
        mesh.SetPaint(new Colour(0x8FC1CF).WithGloss(.9f));
        mesh.ForBothSides(Half / 2, x => mesh.AddBox(x, Height / 2, -.06f, new(Half - .1f, Height - .12f, .06f), .02f));
        mesh.SetPaint(new Colour(0x9FC9A8).WithGloss(.3f));
        mesh.ForBothSides(Half + .46f, x =>
        {
            mesh.AddBox(x, Height / 2, -.04f, new(.58f, Height, .12f), .04f);
            for (int i = 0; i < 8; i++) mesh.AddBox(x, .22f + i * .245f, -.11f, new(.44f, .13f, .05f), .02f, steps: 1);
        });
    });

    /// <summary>Creates the model of a balcony with a low railing. The origin is at the height of its floor.</summary>
    public static Model CreateBalcony(float width, Colour rail) => Model.Create(mesh =>
    {
        const float Front = -.85f;
        const float Depth = 1.75f;
        mesh.SetPaint(Stone.WithGloss(.3f)).AddBox(0, -.12f, Front + Depth / 2, new(width, .24f, Depth), .07f);
        mesh.ForBothSides(width / 2 - .4f, x => mesh.AddBox(x, -.36f, .3f, new(.2f, .34f, 1), .07f));
        mesh.SetPaint(rail.WithGloss(.6f));
        mesh.AddTube(.045f, 8, new(-width / 2 + .08f, .32f, .8f), new(-width / 2 + .08f, .32f, Front + .1f));
        mesh.AddTube(.045f, 8, new(width / 2 - .08f, .32f, .8f), new(width / 2 - .08f, .32f, Front + .1f));
        mesh.AddTube(.045f, 8, new(-width / 2 + .08f, .32f, Front + .1f), new(width / 2 - .08f, .32f, Front + .1f));
        int bars = (int)(width / .36f);
        for (int i = 0; i <= bars; i++)
        {
            float x = (width - .16f) * (i / (float)bars - .5f);
            mesh.AddTube(.025f, 6, new(x, 0, Front + .1f), new(x, .32f, Front + .1f));
        }
    });

    /// <summary>Adds a painted motif to a tile, in a lighter shade of the tile's colour.</summary>
    static void PaintTile(MeshBuilder mesh, int motif)
    {
        using var _ = mesh.PushTransform(new Vector3(0, .06f, 0), pitch: 90, scale: 1.4f);
        mesh.SetPaint(Glaze.Mix(Palette.Milk, .45f).WithGloss(.5f));
        switch (motif)
        {
            case 0:
                Print(Symbols.CreateDrop(mesh, .15f).At(0, -.07f));
                break;

            case 1:
                // A fish, with its tail.
                Print(Outline.SmoothClosed(new(-.2f, 0), new(-.02f, -.13f), new(.19f, -.06f), new(.24f, 0), new(.19f, .06f),
                    new(-.02f, .13f)));
                Print(mesh.RoundedOutline(.02f, new(-.29f, -.12f), new(-.15f, 0), new(-.29f, .12f)));
                break;

            case 2:
                foreach (float y in (float[])[-.1f, .1f])
                {
                    var wave = Angle.DirectionsBetween(0, 720, 24)
                        .Select((direction, i) => new Vector3(-.24f + .02f * i, y + .045f * direction.Y, 0));
                    mesh.AddTube(.032f, 6, [.. wave]);
                }
                break;

            default:
                Print(Symbols.CreateStar(mesh, .2f));
                break;
        }

        void Print(Outline shape) => mesh.AddExtruded(shape, .03f, .01f);
    }

    static void DrawHead(MeshBuilder mesh, bool isBlinking)
    {
        Colour ink = new(0x4A2A24);
        // This part is thicker than the hose.
        using var _ = mesh.PushTransform(middle.Add(z: -.06f), scale: 1.35f);
        using (mesh.PushTransform(Vector3.Zero, roll: -90))
        {
            mesh.SetPaint(Palette.Poppy.WithGloss(.8f))
                .AddRevolved(24, .03f, new(0, -.12f), new(.23f, -.12f), new(.23f, .04f), new(0, .04f));
            mesh.SetPaint(Palette.Honey.Mix(Palette.Carrot, .3f).WithGloss(1));
            mesh.AddRevolved(24,
                mesh.CreateSmoothProfile(new(.2f, .38f), new(.16f, .5f), new(.19f, .6f), new(.15f, .64f), new(.11f, .6f), new(0, .56f)));
        }
        mesh.SetPaint(Hose.WithGloss(.75f)).AddSphere(new(.24f, 0, 0), new Vector3(.29f, .3f, .24f), detail: 8);
        mesh.ForBothSides(.15f, y =>
        {
            Vector3 eye = new(.24f, y, -.2f);
            if (isBlinking)
            {
                mesh.SetPaint(ink).AddTube(.02f, 5, eye.Add(y: -.08f, z: -.05f), eye.Add(x: -.03f, z: -.09f), eye.Add(y: .08f, z: -.05f));
                return;
            }
            mesh.SetPaint(Palette.Milk.WithGloss(.8f)).AddSphere(eye, .125f, detail: 6);
            mesh.SetPaint(ink.WithGloss(1)).AddSphere(eye.Add(x: .035f, z: -.085f), .066f, detail: 5);
            mesh.SetPaint(Palette.Milk.Unlit()).AddSphere(eye.Add(x: .055f, y: .03f, z: -.145f), .02f, detail: 3);
        });
    }

    static Model CreateBend(Vector3 from, Vector3 to)
    {
        // The hose follows a quarter circle around the corner between the two sides.
        var corner = (from + to) with { Z = HoseZ };
        Vector3 first = from - corner;
        Vector3 second = to - corner;
        return Piece([.. Angle.DirectionsBetween(0, 90, 6).Select(direction => corner + first * direction.X + second * direction.Y)]);
    }

    static Model Piece(params Vector3[] line) => Model.Create(mesh =>
    {
        mesh.SetPaint(Hose.WithGloss(.75f)).AddTube(Thickness, 14, line);
        // Red line along the top of the hose.
        mesh.SetPaint(Palette.Poppy).AddTube(.035f, 6, [.. line.Select(static position => position with { Z = HoseZ - Thickness + .01f })]);
    });
}
