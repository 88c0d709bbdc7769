namespace Mobbi.Treehouse;

/// <summary>3D models for the campsite, in toy units.</summary>
static class CampsiteModels
{
    public static readonly Colour Bark = new(0x8A5A3C);
    public static readonly Colour Wood = new(0xD79A5B);

    /// <summary>Creates a 3D model of a door that fits an opening, hinged on the left.</summary>
    public static Model CreateDoor(DoorOpening door, Colour colour) => Model.Create(mesh =>
    {
        const int BoardCount = 3;
        for (int i = 0; i < BoardCount; i++)
        {
            mesh.SetPaint(colour.Mix(Palette.Milk, .1f * (i % 2)).WithGloss(.4f));
            mesh.AddBox((i + .5f) * door.Width / BoardCount, door.Height / 2, 0,
                new(door.Width / BoardCount - .04f, door.Height - .06f, .18f), edgeRadius: .06f);
        }
        mesh.SetPaint(colour.Mix(Palette.Night, .25f));
        foreach (float y in stackalloc[] { .2f, .8f })
            mesh.AddBox(door.Width / 2, door.Height * y, -.12f, new(door.Width - .2f, .22f, .1f), edgeRadius: .04f);
        Vector3 knob = new(door.Width - .3f, door.Height * .48f, -.22f);
        mesh.SetPaint(Palette.Honey.WithGloss(.7f)).AddSphere(knob, radius: .15f);
    });

    /// <summary>3D model of the basket that lowers food from the oak's deck. In its top position, the rim is level with the deck.</summary>
    public static readonly Model Basket = Model.Create(static mesh =>
    {
        Colour wicker = new(0xE0A75E);
        const float RimHeight = 1.05f;
        mesh.SetPaint(wicker.WithGloss(.2f)).AddRevolved(default, segments: 22, edgeRadius: .06f,
            new(0, 0), new(.85f, 0), new(1.12f, RimHeight), new(.98f, RimHeight), new(.76f, .14f), new(0, .14f));
        mesh.SetPaint(wicker.Mix(Bark, .35f));
        foreach (float height in stackalloc[] { .35f, .7f, RimHeight }) AddWickerRing(mesh, height);
        mesh.AddTube(radius: .07f, segments: 7,
            new(-1.05f, RimHeight, 0), new(-.75f, 2.3f, 0), new(0, 2.9f, 0), new(.75f, 2.3f, 0), new(1.05f, RimHeight, 0));
    });

    static void AddWickerRing(MeshBuilder mesh, float height)
    {
        float radius = .88f + .25f * height;
        var ring = Angle.DirectionsBetween(0, 360, steps: 20).Select(direction => new Vector3(direction.X, 0, direction.Y) * radius);
        using (mesh.PushTransform(0, height, 0)) mesh.AddTube(radius: .08f, segments: 6, [.. ring]);
    }

    /// <summary>3D model of the crank that moves the basket. It turns about its z axis.</summary>
    public static readonly Model Crank = Model.Create(static mesh =>
    {
        mesh.SetPaint(new Colour(0xB9442F).WithGloss(.5f));
        using (mesh.PushTransform(default, pitch: 90))
            mesh.AddRevolved(default, segments: 18, edgeRadius: .05f, new(0, -.25f), new(.62f, -.25f), new(.62f, .25f), new(0, .25f));
        mesh.SetPaint(Palette.Honey.WithGloss(.6f))
            .AddTube(radius: .1f, segments: 7, new(0, 0, -.3f), new(.75f, 0, -.34f), new(.75f, 0, -.8f));
        mesh.AddSphere(new(.75f, 0, -.85f), radius: .17f);
    });

    /// <summary>3D model of the campfire, with a ring of stones, a pile of logs and an iron stand for the kettle.</summary>
    public static readonly Model Campfire = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Night.Mix(Bark, .6f)).AddSphere(default, new Vector3(1.2f, .1f, 1.2f), detail: 5);
        AddHearthStones(mesh);
        AddFirewood(mesh);
        AddKettleStand(mesh);
    });

    static void AddHearthStones(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0xC4B2B4).WithGloss(.2f));
        foreach (var direction in Angle.Directions(10))
            mesh.AddSphere(new(direction.X * 1.3f, .12f, direction.Y * 1.3f), new Vector3(.38f, .28f, .36f), detail: 4);
    }

    static void AddFirewood(MeshBuilder mesh)
    {
        mesh.SetPaint(Bark.Mix(Wood, .4f).WithGloss(.2f));
        foreach (var direction in Angle.Directions(5, startAngle: 20))
            mesh.AddTube(radius: .18f, segments: 8, new(direction.X * .9f, .15f, direction.Y * .9f),
                new(direction.X * .14f, .9f, direction.Y * .14f));
    }

    static void AddKettleStand(MeshBuilder mesh)
    {
        const float RingHeight = 1.3f;
        mesh.SetPaint(Palette.Night.Mix(Palette.Milk, .2f).WithGloss(.5f));
        using (mesh.PushTransform(0, RingHeight, -.1f)) mesh.AddFlatRing(radius: .5f, thickness: .07f, segments: 24);
        foreach (var direction in Angle.Directions(3, startAngle: 90))
            mesh.AddTube(radius: .07f, segments: 7, new(direction.X, 0, direction.Y - .1f),
                new(direction.X * .5f, RingHeight, direction.Y * .5f - .1f));
    }

    /// <summary>3D model of the spinning bridge. The origin is at its centre.</summary>
    public static readonly Model Bridge = Model.Create(static mesh =>
    {
        const float HalfLength = 2.6f;
        for (int i = 0; i < 9; i++)
        {
            mesh.SetPaint(Wood.Mix(Palette.Honey, .25f * (i % 2)).WithGloss(.3f));
            mesh.AddBox((i - 4) * .56f, 0, 0, new(.5f, .26f, 2), edgeRadius: .08f);
        }
        mesh.SetPaint(new Colour(0xE2633A).WithGloss(.4f));
        foreach (float z in stackalloc[] { -.9f, .9f })
            mesh.AddTube(radius: .11f, segments: 8, new(-HalfLength, -.05f, z), new(HalfLength, -.05f, z));
        mesh.SetPaint(Bark).ForBothSides(2.55f, x => mesh.AddSphere(new(x, 0, 0), radius: .3f));
    });

    /// <summary>3D model of the posts at either end of the spinning bridge.</summary>
    public static readonly Model BridgePosts = Model.Create(static mesh =>
    {
        mesh.SetPaint(Bark.WithGloss(.3f)).ForBothSides(2.9f, x =>
        {
            mesh.AddTube(radius: .2f, segments: 8, new(x, -1.1f, 0), new(x, .45f, 0));
            mesh.AddSphere(new(x, .5f, 0), radius: .26f);
        });
    });

    public static readonly Model Brook = Model.Create(static mesh =>
        mesh.SetPaint(new Colour(0x5DA9C9).WithGloss(.8f)).AddSphere(default, new Vector3(2.5f, .06f, 1.9f), detail: 8));

    public static readonly Model Pumpkin = Model.Create(static mesh =>
    {
        mesh.SetPaint(new Colour(0xF5822A).WithGloss(.45f));
        foreach (var direction in Angle.Directions(9))
            mesh.AddSphere(new(direction.X * .5f, .72f, direction.Y * .5f), new Vector3(.55f, .74f, .55f), detail: 6);
        mesh.SetPaint(new Colour(0x6E8F3A)).AddTube(9, t => .16f - .05f * t, new(0, 1.2f, 0), new(.03f, 1.6f, 0), new(.25f, 1.8f, 0));
    });

    /// <summary>
    /// 3D model of an edible mushroom. Deliberately unlike a fly agaric, so that players do not learn to eat poisonous mushrooms.
    /// </summary>
    public static readonly Model Mushroom = Model.Create(static mesh =>
    {
        mesh.SetPaint(new Colour(0xFFE9BC)).AddRevolved(default, segments: 18, edgeRadius: .12f,
            new(0, 0), new(.4f, 0), new(.28f, .5f), new(.3f, .9f), new(0, .95f));
        var cap = Outline.SmoothOpen(
            new(.2f, .04f), new(.86f, -.02f), new(.95f, .1f), new(.88f, .35f), new(.66f, .58f), new(.36f, .72f), new(0, .78f));
        mesh.SetPaint(new Colour(0xF5AE38).WithGloss(.4f)).AddRevolved(new(0, .8f, 0), segments: 26, cap);
    });
}
