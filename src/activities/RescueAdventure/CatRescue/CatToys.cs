namespace Mobbi.RescueAdventure;

/// <summary>Models of the cat rescue. The pillars are in world units, and the tree is in toy units.</summary>
static class CatToys
{
    /// <summary>Maximum height of a pillar, in bricks. The tree has one more growth stage than this.</summary>
    public const int MaxPillarHeight = 5;

    public static readonly IReadOnlyList<Colour> Colours = [new(0x3F7FD8), new(0xE8476A), new(0x38A878)];

    static readonly Paint orangeLeaves = new Colour(0xF08A2C).WithGloss(.35f);
    static readonly Paint redLeaves = new Colour(0xE4572E).WithGloss(.35f);
    static readonly Paint yellowLeaves = new Colour(0xFBBF45).WithGloss(.35f);

    /// <summary>Models of the staircase's pillars, indexed by height in bricks minus 1.</summary>
    static readonly Model[] pillars =
        [.. Enumerable.Range(1, MaxPillarHeight).Select(static height => Model.Create(mesh => DrawPillar(mesh, height)))];

    /// <summary>Model of the plate in the ground on which a pillar of the staircase stands.</summary>
    public static readonly Model Base = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Milk.Mix(Palette.Straw, .4f))
            .AddRevolved(segments: 24, edgeRadius: .02f, new(0, -.05f), new(.5f, -.05f), new(.46f, .035f), new(0, .035f));
        mesh.SetPaint(Palette.Cocoa.Mix(Palette.Straw, .45f)).AddBox(0, .03f, 0, new(.62f, .03f, .62f), edgeRadius: .01f, steps: 1);
    });

    /// <summary>Model of the ring around the staircase base on which the player should build next.</summary>
    public static readonly Model Ring = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Honey.Unlit());
        using (mesh.PushTransform(0, .06f, 0)) mesh.AddFlatRing(radius: .52f, thickness: .055f, segments: 32);
    });

    /// <summary>
    /// Models of the tree in all its growth stages, starting with a sapling. Each model has a flat top on which the cat sits.
    /// </summary>
    public static Model[] Trees { get; } =
        [.. Enumerable.Range(0, MaxPillarHeight + 1).Select(static growthStage => Model.Create(mesh => DrawTree(mesh, growthStage)))];

    /// <summary>
    /// Renders an icon of each pillar, indexed by height minus 1 and colour. The pillars are centred, and all have the same scale.
    /// </summary>
    public static Texture[,] RenderIcons()
    {
        var icons = new Texture[MaxPillarHeight, Colours.Count];
        for (int height = 1; height <= MaxPillarHeight; height++)
            for (int colourIndex = 0; colourIndex < Colours.Count; colourIndex++)
                icons[height - 1, colourIndex] = RenderIcon(height, Colours[colourIndex]);
        return icons;
    }

    /// <summary>Returns the model of a pillar with the given number of bricks, or null for 0.</summary>
    public static Model? GetPillar(int height) => height > 0 ? pillars[height - 1] : null;

    static Texture RenderIcon(int height, Colour colour)
    {
        const float FrameHeight = 2.72f;
        Vector2 centre = new(0, .09f + height * Grid.LayerHeight / 2);
        return new Portrait
        {
            Width = 160,
            Height = 288,
            Yaw = 24,
            Pitch = 14,
            Crop = (centre, FrameHeight),
            Customise = sceneObject => sceneObject.AddChild("Pillar").WithModel(pillars[height - 1], colour),
        }.CreateTexture();
    }

    static void DrawPillar(MeshBuilder mesh, int height)
    {
        for (int layer = 0; layer < height; layer++)
        {
            using var _ = mesh.PushTransform(0, layer * Grid.LayerHeight, 0);
            mesh.AddBrick(width: 1, depth: 1, Grid.LayerHeight);
        }
    }

    /// <summary>
    /// Adds the tree to the mesh, in one of its growth stages. Its crown is wide, with a cushion of leaves in front of it for the cat.
    /// Taller trees mainly have a longer trunk.
    /// </summary>
    static void DrawTree(MeshBuilder mesh, int growthStage)
    {
        float seatHeight = (growthStage + 1) * 2 * Grid.LayerHeight;
        float crownRadius = 1.75f + .13f * growthStage;
        float crownHeight = seatHeight + 1.25f * crownRadius;
        float crownZ = crownRadius * .95f + .35f;
        DrawTrunk(mesh, radius: .3f + .05f * growthStage, height: crownHeight, z: crownZ * .6f, seatHeight);
        using (mesh.PushTransform(0, crownHeight, crownZ)) DrawCrown(mesh, crownRadius);
        using (mesh.PushTransform(0, seatHeight, 0)) DrawSeat(mesh);
    }

    /// <summary>Adds the trunk of the tree to the mesh, and the branch that supports the cat's seat.</summary>
    static void DrawTrunk(MeshBuilder mesh, float radius, float height, float z, float seatHeight)
    {
        mesh.SetPaint(Palette.Cocoa.WithGloss(.4f));
        using (mesh.PushTransform(0, 0, z))
            mesh.AddRevolved(segments: 18, edgeRadius: .08f, new(radius * 1.9f, 0), new(radius, .35f * height), new(radius * .8f, height),
                new(0, height));
        mesh.AddTube(radius * .45f, segments: 10, new(0, seatHeight * .55f, z), new(0, seatHeight - .3f, 0));
    }

    /// <summary>Adds the orange crown of the tree, with red and yellow clumps of leaves in front of it, to the mesh.</summary>
    static void DrawCrown(MeshBuilder mesh, float radius)
    {
        ReadOnlySpan<Vector4> mainClumps =
        [
            new(0, .1f * radius, 0, radius),
            new(-.85f * radius, -.25f * radius, 0, .72f * radius),
            new(.88f * radius, -.2f * radius, .05f, .7f * radius),
        ];
        mesh.SetPaint(orangeLeaves).AddMetaballs(mainClumps, blendDistance: .12f, detail: 10);
        DrawClump(redLeaves, new(-.62f, .48f, -.15f), size: .6f);
        DrawClump(redLeaves, new(1.12f, -.52f, -.3f), size: .42f);
        DrawClump(yellowLeaves, new(.6f, .55f, -.2f), size: .56f);
        DrawClump(yellowLeaves, new(-1.12f, -.62f, -.4f), size: .42f);

        void DrawClump(Paint leaves, Vector3 position, float size) =>
            mesh.SetPaint(leaves).AddSphere(position * radius, size * radius, detail: 8);
    }

    /// <summary>Adds the tree's cushion of leaves with a flat top, on which the cat sits, to the mesh.</summary>
    static void DrawSeat(MeshBuilder mesh) =>
        mesh.SetPaint(yellowLeaves).AddMetaballs([new(0, -.42f, .1f, .5f), new(-.62f, -.44f, .12f, .42f), new(.62f, -.44f, .14f, .43f)],
            blendDistance: .08f, detail: 9);
}
