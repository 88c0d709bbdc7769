namespace Mobbi.SpringToLife;

/// <summary>Builds the levels of the egg game: small blossom trees, a nest, and an egg that falls from tree to tree.</summary>
sealed class EggDropLevels(EggDropScene scene)
{
    /// <summary>Adds a level of the egg game, with its trees, nest and egg, and the triggers along the egg's path.</summary>
    /// <param name="trees">Positions of the trees, from top to bottom.</param>
    /// <param name="hasLongBranches">Whether a long branch on each side guides eggs that miss the nest back into it.</param>
    public LevelController AddLevel(string name, TreePlace[] trees, TreePlace nest, bool hasLongBranches)
    {
        var root = scene.Add(name);
        using var _ = scene.WithParent(root.Transform);
        var level = root.Add<LevelController>();
        level.trees = [.. trees.Select(tree => AddTree(tree.Position))];
        var nestPosition = nest.Position.Add(y: 1.25f);
        var nestObject = AddNest(nestPosition, hasLongBranches ? 1.7f : 2.8f);
        if (hasLongBranches) AddLongBranches(nestPosition);
        // The egg stops above each tree and above the nest, and falls straight down from there.
        for (int storey = 0; storey <= nest.Storey; storey++)
            level.targetToCameraPointPairs.Add(AddStopTrigger(storey, visibleStorey: Math.Min(storey, nest.Storey - 1)));
        level.egg = AddEgg(level, nestObject, nestPosition.Y);
        root.IsActive = false;
        return level;
    }

    Tree AddTree(Vector3 fork)
    {
        const float ForkHeight = BlossomTree.ForkHeight;
        var foot = fork.Add(y: -ForkHeight * scene.ToyScale);
        if (fork.X != 0) AddBranchBelow(foot);
        scene.AddToyRoot("Cushion", foot.Add(y: -.12f, z: .05f)).AddRenderer(BlossomTree.Cluster);
        var tree = scene.AddToyRoot("Tree", foot);
        tree.AddRenderer(BlossomTree.Model);
        tree.AddTouchArea(new Vector3(8.6f, 3.6f, 2), new(0, ForkHeight - .9f, 0));
        tree.Add<PhysicsBody>(static body => body.IsDynamic = false);
        foreach (float side in stackalloc[] { -1f, 1 })
            for (int i = 1; i < BlossomTree.BranchOutline.Length; i++)
                AddBranchCollider(tree, CornerAt(i - 1, side), CornerAt(i, side));
        return tree.Add<Tree>();

        static Vector2 CornerAt(int corner, float side) =>
            BlossomTree.BranchOutline[corner] * new Vector2(side, 1) + new Vector2(0, ForkHeight);
    }

    // Adds the branch of the giant tree on which a small tree or a nest stands.
    void AddBranchBelow(Vector3 foot)
    {
        var offsetToTrunk = new Vector3(0, foot.Y - 1.1f, 3) - foot;
        var branch = GiantTree.CreateThickBranch(from: offsetToTrunk / scene.ToyScale, to: new(0, -.7f, .5f), thickness: .75f);
        scene.AddToyRoot("Limb", foot).AddRenderer(branch);
    }

    // Adds a collider between two points, on which an egg can roll.
    static void AddBranchCollider(SceneObject parent, Vector2 from, Vector2 to)
    {
        const float Thickness = .4f;
        const float Depth = 1.8f;
        var offset = to - from;
        if (offset.X < 0) offset = -offset;
        float angle = float.RadiansToDegrees(MathF.Atan2(offset.Y, offset.X));
        var centre = (from + to) / 2 + Thickness / 2 * new Vector2(offset.Y, -offset.X) / offset.Length();
        parent.AddChild("Board", new(centre, 0), new(0, 0, angle)).WithBoxCollider(new(offset.Length(), Thickness, Depth));
    }

    SceneObject AddNest(Vector3 position, float width)
    {
        var nest = scene.AddToyRoot("Nest", position);
        nest.AddRenderer(TreeDwellings.Nest);
        var foot = position.Add(y: -.8f);
        if (position.X != 0) AddBranchBelow(foot);
        scene.AddToyRoot("Twigs", foot).AddRenderer(BlossomTree.Cluster);
        return nest.WithBoxCollider(new(width / scene.ToyScale, 1.1f, 1.6f), new(0, .3f, 0), isTrigger: true);
    }

    void AddLongBranches(Vector3 nest)
    {
        foreach (float side in stackalloc[] { -1f, 1 })
        {
            Vector2 inner = new(side * 1.5f, -.1f);
            Vector2 outer = new(side * 21, 3.42f);
            var branch = scene.AddToyRoot("Long bough", nest);
            AddBranchCollider(branch, inner, outer);
            branch.AddRenderer(GiantTree.CreateLongBranch(inner, outer));
        }
    }

    /// <summary>
    /// Adds a trigger that stops the egg above a storey, and returns it with the camera pose for the next section of the path.
    /// </summary>
    /// <param name="visibleStorey">Storey that the camera then shows. Above the nest, this is still the last tree's storey.</param>
    TargetCameraPair AddStopTrigger(int storey, int visibleStorey)
    {
        float heightAboveFork = storey == 0 ? 1.35f : TreePlace.StoreyHeight - 1;
        float cameraDepth = visibleStorey == 0 ? 1 : .75f;
        var trigger = AddTriggerZone("Open air", TreePlace.GetHeight(storey) + heightAboveFork, thickness: .4f);
        return new(trigger, EggDropScene.GetCameraPose(TreePlace.GetHeight(visibleStorey) - cameraDepth));
    }

    // Adds an invisible trigger across the whole view, behind all objects that the player can touch.
    SceneObject AddTriggerZone(string name, float height, float thickness) =>
        scene.Add(name, new(0, height, .35f)).WithBoxCollider(new(18, thickness, .1f), isTrigger: true);

    Egg AddEgg(LevelController level, SceneObject nest, float nestHeight)
    {
        var firstTree = level.trees[0].Transform.Position;
        var start = scene.AddMarker("Start", new(firstTree.X, EggDropScene.Top + 3.9f, 0), yaw: 0);
        var egg = AddEggBody(start.Position);
        var clumps = level.trees.Skip(1).Select(tree => AddClump(tree.Transform.Position, firstTree.X))
            .ToDictionary(static clump => clump.Clump, static clump => clump.Leaves);
        return egg.Add<Egg>(fallingEgg =>
        {
            fallingEgg.level = level;
            fallingEgg.targetObjects = [.. level.targetToCameraPointPairs.Select(static pair => pair.TargetObject)];
            fallingEgg.nestCollider = nest;
            fallingEgg.leaves = clumps;
            fallingEgg.birdPrefab = SubScene.MakeTemplate(scene.Add(Toy.Animal("chick"), start.Position, scale: 2.4f));
            fallingEgg.dropStartPosition = start;
            fallingEgg.nestWhirl = AddTriggerZone("Nest wind zone", nestHeight + 1.9f, thickness: .2f);
            fallingEgg.highWindWhirl = AddTriggerZone("High wind", EggDropScene.Top + 2.4f, thickness: .2f);
            fallingEgg.crackParticle = scene.AddBurst(ParticleEffect.Stars, default, nest.Transform, scale: 1.3f);
        });
    }

    SceneObject AddEggBody(Vector3 position)
    {
        var egg = scene.AddToyRoot("Egg", position);
        egg.Add<SphereCollider>(static collider =>
        {
            collider.Radius = .93f;
            collider.Friction = .8f;
            collider.Bounciness = .1f;
        });
        egg.Add<PhysicsBody>(static body => body.FrozenAxes = Axes.OutOfPlane);
        egg.WithShells(new(0xFFFBF2), new(0xF7D9B4));
        return egg;
    }

    // Adds a clump of leaves above a tree, through which the egg falls.
    (SceneObject Clump, ParticleSystem Leaves) AddClump(Vector3 tree, float firstTreeX)
    {
        float sideOffset = tree.X > firstTreeX ? .5f : -.5f;
        var clump = scene.AddToyRoot("Blossom", tree.Add(x: sideOffset, y: 2.9f, z: .75f));
        clump.AddRenderer(BlossomTree.Clump);
        clump.WithBoxCollider(new(1.8f, 1, 2.2f), new(0, 0, -1), isTrigger: true);
        return (clump, scene.AddBurst(EggDropEffects.PetalBurst, new(0, 0, -1.2f), clump.Transform));
    }
}
