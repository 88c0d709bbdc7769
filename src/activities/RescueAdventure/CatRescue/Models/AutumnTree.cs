namespace Mobbi.RescueAdventure;

/// <summary>Orange autumn tree in which the cat sits. Each growth stage is one brick layer taller than the last.</summary>
static class AutumnTree
{
    static readonly Paint orangeLeaves = new Colour(0xF08A2C).WithGloss(.35f);
    static readonly Paint redLeaves = new Colour(0xE4572E).WithGloss(.35f);
    static readonly Paint yellowLeaves = new Colour(0xFBBF45).WithGloss(.35f);

    /// <summary>3D models of the tree's growth stages, starting with a sapling. Each has a flat top for the cat to sit on.</summary>
    static readonly Model[] growthStages =
        [.. Enumerable.Range(0, PillarModels.MaxHeight + 1).Select(static stage => Model.Create(mesh => DrawTree(mesh, stage)))];

    /// <summary>Adds the tree to the scene as a sapling, its first growth stage.</summary>
    public static GrowingTree AddGrowingTree(this SubScene scene)
    {
        var tree = scene.Add("Tree", new(1.55f, 0, .9f));
        var visual = tree.AddChild("Look", scale: scene.ToyScale);
        return tree.Add<GrowingTree>(growingTree =>
        {
            growingTree.treeRenderer = visual.AddRenderer(growthStages[0]);
            growingTree.tierMeshes = growthStages;
            growingTree.aSource = tree.Add<SoundSource>();
            growingTree.growClip = scene.FindSound("grow_up");
        });
    }

    /// <summary>
    /// Adds the tree to the mesh in one of its growth stages. It has a wide crown and, in front of it, a cushion of leaves for the cat.
    /// Later stages mainly have a longer trunk.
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

    /// <summary>Adds the trunk to the mesh, with a branch that supports the cat's seat.</summary>
    static void DrawTrunk(MeshBuilder mesh, float radius, float height, float z, float seatHeight)
    {
        mesh.SetPaint(Palette.Cocoa.WithGloss(.4f));
        using (mesh.PushTransform(0, 0, z))
            mesh.AddRevolved(segments: 18, edgeRadius: .08f, new(radius * 1.9f, 0), new(radius, .35f * height), new(radius * .8f, height),
                new(0, height));
        mesh.AddTube(radius * .45f, segments: 10, new(0, seatHeight * .55f, z), new(0, seatHeight - .3f, 0));
    }

    /// <summary>Adds the orange crown to the mesh, with clumps of red and yellow leaves at the front.</summary>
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

    /// <summary>Adds the cat's seat to the mesh, a cushion of leaves with a flat top.</summary>
    static void DrawSeat(MeshBuilder mesh) =>
        mesh.SetPaint(yellowLeaves).AddMetaballs([new(0, -.42f, .1f, .5f), new(-.62f, -.44f, .12f, .42f), new(.62f, -.44f, .14f, .43f)],
            blendDistance: .08f, detail: 9);
}
