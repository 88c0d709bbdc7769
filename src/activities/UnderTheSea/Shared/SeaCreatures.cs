namespace Mobbi.UnderTheSea;

/// <summary>3D models of the fish and whales in the underwater scenes.</summary>
static class SeaCreatures
{
    static readonly Colour bossyScales = new(0xF2683C);
    static readonly Colour stripedFins = new(0xFFD870);

    public static readonly Colour[] FishColours = [Palette.Honey, new(0xFF7FB0), new(0xF07A28), Palette.Lime, new(0xB47CF0), new(0x48E0D0)];

    /// <summary>3D model of the bossy fish who runs the flower shop: plump, with pursed lips, raised eyebrows and a straw hat.</summary>
    public static Toy BossyFish => field ??= CreateSwimmer("Shopkeeper", FishAnimators.Fish, new Fish
    {
        Body = new(.5f, .56f, .62f), BodyColour = bossyScales, BellyColour = new(0xFFE0B0),
        FinColour = Palette.Plum.Mix(Palette.Blossom, .25f),
        FinLength = .42f, EyeSize = .17f, EyeDirection = new(.62f, .22f, .9f), Smile = default, HasDorsalFin = false,
        Pattern = [new(CreateStripes(-.1f, -.36f), Palette.Honey.WithGloss(.6f))],
        Extras = [new(Joint.Body, AddShopkeeperDetails)],
    }.Build());

    /// <summary>3D model of a striped fish. Use <see cref="SetColour"/> to change its colour.</summary>
    public static Toy StripedFish => field ??= CreateSwimmer("Fish", FishAnimators.Fish, new Fish
    {
        Body = new(.34f, .52f, .6f), BodyColour = Palette.Honey, FinColour = stripedFins, EyeSize = .16f,
        Pattern = [new(CreateStripes(.06f, -.3f), Palette.Milk.WithGloss(.6f))],
    }.Build());

    public static Toy Goldfish => field ??= CreateSwimmer("Goldfish", FishAnimators.Fish, new Fish { BodyColour = Palette.Honey,
        BellyColour = Palette.Milk, FinColour = Palette.Carrot, FinLength = .5f, EyeSize = .16f }.Build());

    public static Toy AdultWhale => field ??= CreateSwimmer("Whale", FishAnimators.Whale, WhaleModel.Build(new(0xA8A0F0), eyeSize: .2f));

    public static Toy BabyWhale =>
        field ??= CreateSwimmer("Whale calf", FishAnimators.Whale, WhaleModel.Build(new(0x8EDCF0), eyeSize: .32f));

    /// <summary>Sets the colour of a <see cref="StripedFish"/>. The fins get a paler shade.</summary>
    public static void SetColour(RiggedModelRenderer fish, Colour colour)
    {
        var parts = StripedFish.RiggedModel!.Parts;
        fish.Colours[0] = colour;
        for (int i = 1; i < parts.Count; i++)
        {
            if (parts[i].Colour == stripedFins) fish.Colours[i] = colour.Mix(Palette.Milk, .25f);
        }
    }

    static Toy CreateSwimmer(string name, AnimatorController controller, RiggedModel model) =>
        new() { Name = name, RiggedModel = model, Controller = controller, HasProceduralAnimation = true, CollisionShapes = [] };

    /// <summary>Creates the shape of two vertical stripes on a fish.</summary>
    /// <param name="frontZ">Z coordinate of the front stripe.</param>
    /// <param name="backZ">Z coordinate of the back stripe.</param>
    static Shape CreateStripes(float frontZ, float backZ) => Sdf.SmoothUnion(0, Sdf.Box(9, 9, .06f, cornerRadius: .02f).At(0, 0, frontZ),
        Sdf.Box(9, 9, .05f, cornerRadius: .02f).At(0, 0, backZ));

    static void AddShopkeeperDetails(MeshBuilder mesh)
    {
        AddPursedLips(mesh);
        AddEyebrows(mesh);
        AddStrawHat(mesh);
    }

    static void AddPursedLips(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Berry.Mix(Palette.Blossom, .35f).WithGloss(.8f);
        mesh.AddSphere(new(0, -.1f, .74f), new Vector3(.17f, .065f, .1f), detail: 4);
        mesh.AddSphere(new(0, -.21f, .71f), new Vector3(.15f, .075f, .1f), detail: 4);
    }

    static void AddEyebrows(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Night;
        foreach (float side in (float[])[-1, 1])
            mesh.AddTube(radius: .032f, segments: 6, new(side * .13f, .4f, .56f), new(side * .24f, .42f, .49f),
                new(side * .34f, .37f, .41f));
    }

    static void AddStrawHat(MeshBuilder mesh)
    {
        using var hat = mesh.PushTransform(new Vector3(0, .52f, .12f), pitch: -8);
        mesh.Paint = Palette.Straw;
        mesh.AddRevolved(segments: 18, edgeRadius: .02f, new(0, 0), new(.42f, 0), new(.42f, .05f), new(.25f, .06f),
            new(.23f, .24f), new(0, .24f));
        // The ribbon of the straw hat.
        mesh.Paint = Palette.Lagoon;
        mesh.AddRevolved(segments: 18, edgeRadius: .01f, new(.24f, .05f), new(.265f, .05f), new(.255f, .14f), new(.23f, .14f));
    }
}
