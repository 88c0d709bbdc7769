namespace Mobbi.RescueAdventure;

/// <summary>Models of the cat rescue. The pillars are in world units, and the tree is in toy units.</summary>
static class CatToys
{
    /// <summary>Maximum height of a pillar, in bricks. The tree has one more size than this.</summary>
    public const int MaxPillarHeight = 5;

    public static readonly IReadOnlyList<Colour> Colours = [new(0x3F7FD8), new(0xE8476A), new(0x38A878)];

    static readonly Model[] pillars = [.. Enumerable.Range(1, MaxPillarHeight).Select(static count => Model.Create(mesh =>
    {
        for (int i = 0; i < count; i++)
            using (mesh.PushTransform(0, i * Grid.LayerHeight, 0)) mesh.AddBrick(1, 1, Grid.LayerHeight);
    }))];

    /// <summary>Model of the plate in the ground that marks the position of a pillar.</summary>
    public static readonly Model Base = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Milk.Mix(Palette.Straw, .4f))
            .AddRevolved(24, .02f, new(0, -.05f), new(.5f, -.05f), new(.46f, .035f), new(0, .035f));
        mesh.SetPaint(Palette.Cocoa.Mix(Palette.Straw, .45f)).AddBox(0, .03f, 0, new(.62f, .03f, .62f), .01f, steps: 1);
    });

    /// <summary>Model of the ring around the base on which the player should build next.</summary>
    public static readonly Model Ring = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Honey.Unlit());
        using (mesh.PushTransform(0, .06f, 0)) mesh.AddFlatRing(.52f, .055f, segments: 32);
    });

    /// <summary>Models of the tree in all its sizes, starting with a sapling. Each model has a flat top on which the cat sits.</summary>
    public static Model[] Trees { get; } =
        [.. Enumerable.Range(0, MaxPillarHeight + 1).Select(static tier => Model.Create(mesh => Grow(mesh, tier)))];

    /// <summary>
    /// Renders a picture of each pillar, indexed by height minus 1 and colour. The pillars are centred, and all have the same scale.
    /// </summary>
    public static Texture[,] RenderIcons()
    {
        var icons = new Texture[MaxPillarHeight, Colours.Count];
        for (int height = 0; height < MaxPillarHeight; height++)
            for (int colour = 0; colour < Colours.Count; colour++)
            {
                var model = pillars[height];
                var paint = Colours[colour];
                icons[height, colour] = new Portrait
                {
                    Width = 160, Height = 288, Yaw = 24, Pitch = 14, Crop = (new(0, .09f + (height + 1) * Grid.LayerHeight / 2), 2.72f),
                    Customise = sceneObject => sceneObject.AddChild("Pillar").WithModel(model, paint),
                }.CreateTexture();
            }
        return icons;
    }

    /// <summary>Returns the model of a pillar with the given number of bricks, or null for 0.</summary>
    public static Model? CreatePillar(int height) => height > 0 ? pillars[height - 1] : null;

    // Draws the tree at one of its sizes. Its crown is wide, with a cushion of leaves in front of it for the cat. Higher trees mainly have
    // a longer trunk.
    static void Grow(MeshBuilder mesh, int tier)
    {
        float seat = (tier + 1) * 2 * Grid.LayerHeight;
        float crown = 1.75f + .13f * tier;
        float middle = seat + 1.25f * crown;
        float thickness = .3f + .05f * tier;
        float behind = crown * .95f + .35f;
        var orange = new Colour(0xF08A2C).WithGloss(.35f);
        var red = new Colour(0xE4572E).WithGloss(.35f);
        var yellow = new Colour(0xFBBF45).WithGloss(.35f);
        mesh.SetPaint(((Paint)Palette.Cocoa).WithGloss(.4f));
        using (mesh.PushTransform(0, 0, behind * .6f))
            mesh.AddRevolved(18, .08f, new(thickness * 1.9f, 0), new(thickness, .35f * middle), new(thickness * .8f, middle),
                new(0, middle));
        // Branch that supports the cushion of leaves.
        mesh.AddTube(thickness * .45f, 10, new(0, seat * .55f, behind * .6f), new(0, seat - .3f, 0));
        using (mesh.PushTransform(0, middle, behind))
        {
            mesh.SetPaint(orange).AddMetaballs(
                [new(0, .1f * crown, 0, crown), new(-.85f * crown, -.25f * crown, 0, .72f * crown),
                 new(.88f * crown, -.2f * crown, .05f, .7f * crown)], .12f, detail: 10);
            mesh.SetPaint(red).AddSphere(new Vector3(-.62f, .48f, -.15f) * crown, .6f * crown, detail: 8);
            mesh.AddSphere(new Vector3(1.12f, -.52f, -.3f) * crown, .42f * crown, detail: 8);
            mesh.SetPaint(yellow).AddSphere(new Vector3(.6f, .55f, -.2f) * crown, .56f * crown, detail: 8);
            mesh.AddSphere(new Vector3(-1.12f, -.62f, -.4f) * crown, .42f * crown, detail: 8);
        }
        // Cushion of leaves with a flat top, on which the cat sits.
        using var _ = mesh.PushTransform(0, seat, 0);
        mesh.SetPaint(yellow)
            .AddMetaballs([new(0, -.42f, .1f, .5f), new(-.62f, -.44f, .12f, .42f), new(.62f, -.44f, .14f, .43f)], .08f, detail: 9);
    }
}
