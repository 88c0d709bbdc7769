namespace Mobbi.Treehouse;

/// <summary>
/// 3D model of an oak with a deck and two huts: the larder, and the hut at the top of the slide. Coordinates are in toy units, relative to
/// the centre of the sub-scene.
/// </summary>
static class OakTree
{
    /// <summary>Height of the oak's deck, in toy units.</summary>
    public const float DeckHeight = 5.2f;

    /// <summary>Z coordinate of the centre of the oak's deck, in toy units.</summary>
    public const float DeckZ = 4.9f;

    /// <summary>Z coordinate of the front of the huts on the oak's deck, in toy units.</summary>
    public const float HutFrontZ = 3.5f;

    /// <summary>Doorway of the larder, where the food is kept.</summary>
    public static readonly DoorOpening LarderOpening = new(Left: -9.5f, Bottom: DeckHeight + .35f, Width: 2, Height: 2.2f);

    /// <summary>Doorway at the top of the slide.</summary>
    public static readonly DoorOpening SlideDoorOpening = new(Left: -2.75f, Bottom: DeckHeight + .12f, Width: 2, Height: 3.3f);

    static readonly Colour wall = new(0xF0BE7C);
    static readonly Colour roof = new(0xC9533B);
    static readonly Colour amber = new(0xF2A23A);
    static readonly Colour red = new(0xE2633A);

    public static readonly Model Model = Model.Create(static mesh =>
    {
        mesh.AddTrunk(foot: new(-5.6f, 0, 6.8f), top: new(-5.3f, 16, 7.4f), radius: 1.9f, CampsiteModels.Bark);
        AddOakBranches(mesh);
        mesh.AddClumps(red, amber, new(-10.6f, 13.6f, 6.6f, Radius: 3.2f), new(-5.8f, 15, 7.2f, Radius: 3.6f),
            new(-1, 14.6f, 7, Radius: 2.8f), new(2.9f, 13.8f, 7, Radius: 2.3f));
        AddDeck(mesh);
        AddHut(mesh, left: -10.3f, right: -6.9f, height: 3, LarderOpening);
        AddHut(mesh, left: -3.4f, right: -.1f, height: 3.9f, SlideDoorOpening);
    });

    static void AddOakBranches(MeshBuilder mesh)
    {
        mesh.SetPaint(CampsiteModels.Bark.WithGloss(.3f));
        mesh.AddTube(12, t => .75f - .4f * t, new(-5.4f, 9.2f, 7), new(-5.9f, 10.4f, 4.4f), new(-6.1f, 10.5f, 1.5f));
        mesh.AddTube(12, t => .8f - .45f * t, new(-5.2f, 10.5f, 7.2f), new(-1.5f, 12.6f, 7), new(2.6f, 13.2f, 7));
    }

    static void AddDeck(MeshBuilder mesh)
    {
        mesh.AddPlanks(new(-5.45f, DeckHeight - .16f, DeckZ), width: 11, depth: 4, CampsiteModels.Wood);
        mesh.SetPaint(CampsiteModels.Bark);
        foreach (float x in stackalloc[] { -10.4f, -.5f })
            mesh.AddTube(radius: .2f, segments: 8, new(x, 0, HutFrontZ), new(x, DeckHeight - .2f, HutFrontZ));
    }

    // Adds a hut that stands on the deck, with a doorway in its front.
    static void AddHut(MeshBuilder mesh, float left, float right, float height, DoorOpening door)
    {
        float middle = (left + right) / 2;
        float top = DeckHeight + height;
        float width = right - left;
        var front = Outline.RoundedClosed(radius: .1f, steps: 2,
            new(left, DeckHeight), new(right, DeckHeight), new(right, top), new(middle, top + 1.2f), new(left, top));
        using (mesh.PushTransform(0, 0, HutFrontZ)) mesh.AddWall(front, wall, door.CreateOutline());
        mesh.SetPaint(wall.Mix(CampsiteModels.Bark, .5f))
            .AddBox(middle, DeckHeight + height / 2, DeckZ + 1.5f, new(width, height, .2f), edgeRadius: .05f);
        mesh.SetPaint(wall.Mix(CampsiteModels.Bark, .25f))
            .AddStandingBox(left + .12f, DeckHeight, DeckZ, new(.24f, height, 2.8f), edgeRadius: .05f);
        mesh.AddWoodFrame(door.Left, door.Bottom, door.Right, door.Top, HutFrontZ - .05f, Palette.Milk.Mix(amber, .2f));
        AddHutRoof(mesh, middle, top, width);
    }

    static void AddHutRoof(MeshBuilder mesh, float middle, float wallTop, float hutWidth)
    {
        mesh.SetPaint(roof.WithGloss(.35f));
        mesh.ForBothSides(1, side =>
        {
            using (mesh.PushTransform(new(middle + side * hutWidth * .27f, wallTop + .68f, DeckZ - .1f), roll: -side * 35))
                mesh.AddBox(new(hutWidth * .74f, .26f, 3.6f), edgeRadius: .1f);
        });
    }
}
