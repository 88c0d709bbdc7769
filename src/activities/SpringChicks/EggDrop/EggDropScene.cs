namespace Mobbi.SpringToLife;

/// <summary>
/// Sub-scene of the egg game: a giant tree in the evening. Small trees in blossom grow on its branches, and an egg falls from one small
/// tree to the next.
/// </summary>
sealed class EggDropScene : SpringSubScene
{
    /// <summary>Height of a storey of the giant tree, which is the vertical distance between two small trees, in units.</summary>
    const float StoreyHeight = 3.5f;

    /// <summary>
    /// Horizontal distance between a small tree and the point at which an egg lands after rolling off one of its branches, in units.
    /// </summary>
    const float SideDistance = 3.1f;

    /// <summary>Height of the topmost tree's fork, in units.</summary>
    const float Top = 10.2f;

    SceneController_ROCK game = null!;

    protected override void Build()
    {
        LookFrom(GetCameraPose(Top - 1));
        LightingZone.Lighting = LightingPresets.Dawn with
        {
            SunDirection = Vector3.Normalize(new(.7f, .6f, -.7f)),
            SkyTop = new(0xF59C8C),
            SkyMiddle = new(0xFFC09A),
            SkyBottom = new(0xFFE3B0),
            FogColour = new(0xFFCFB0),
            SkyGlowPosition = new(.1f, .1f),
            LightShafts = 0,
        };
        LightingZone.ShadowBounds = new(new(-17, -6, -9), new(17, 32, 12));
        SetSoundscape("rocknroll");
        game = AddController<SceneController_ROCK>();
        AddScenery();
        game.levels =
        [
            AddLevel("Anywhere", [(0, 0), (-1, 1), (1, 1)], nest: (0, 2), hasRim: true),
            AddLevel("Right and left", [(-.5f, 0), (.5f, 1), (-.5f, 2)], nest: (-.5f, 3), hasRim: true),
            AddLevel("Left and right", [(.5f, 0), (-.5f, 1), (.5f, 2)], nest: (-.5f, 3), hasRim: false),
        ];
        game.dreamTransition = CurtainTransition.Create<CurtainTransition>(AddCanvas("Curtain", new(1280, 720), distance: 4),
            EggDropEffects.TreeCurtain);
    }

    static CameraPose GetCameraPose(float height) => new(new(0, height + .5f, -12.6f), new(0, height, 1));

    void AddScenery()
    {
        var ground = Pattern.Strewn(new(0xF3B9A8), new(0xFFDDE0));
        var skyline = Skyline.Trees(new(0xF4A9B4), new(0xF7C6B4)) with { Height = 1.3f };
        Add(new LandBackdrop(ground, skyline), new(0, -2.4f, 0));
        AddToyRoot("Giant tree", new(0, 0, 3.4f)).AddRenderer(GiantTree.Trunk);
        var petals = Add(EggDropEffects.DriftingPetals, new(-7.5f, 6, 1.5f));
        petals.Transform.LocalRotation = Angle.Euler(0, 90, 0);
        AddTreeHouse(new(4.45f, Top - .3f, 2.2f));
        Add(Toy.Sun(), new(-5.2f, Top + 2.2f, 6), scale: 1.2f).AddTapResponse(sound: "", movement: "Spin").Tapped += Tree.SunSFX;
        Add(Toy.Moon(), new(3.1f, Top + 2.1f, 6), scale: 1.05f).AddTapResponse(sound: "", movement: "Spin").Tapped += Tree.MoonSFX;
        AddChickOnPerch(new(-4.9f, Top - 1.2f, 2));
    }

    void AddTreeHouse(Vector3 position)
    {
        var trunk = (new Vector3(.6f, Top - 1.6f, 3.2f) - position) / ToyScale;
        var limb = GiantTree.CreateLimb(from: trunk, to: new(.2f, -1.5f, .8f), thickness: .6f);
        AddToyRoot("Limb of the tree house", position).AddRenderer(limb);
        var window = AddToyRoot("Tree house", position);
        window.AddRenderer(TreeDwellings.House);
        window.AddTouchArea(1.5f);
        var leaf = window.AddPart("Shutter", TreeDwellings.Shutter, new(-1.2f, 0, -.3f));
        Add(Toy.Animal("owl"), new(0, -1.1f, .1f), FacingCamera, scale: .8f, window.Transform).DisableColliders();
        window.Add<TappableWindowOrDoor>(shutter =>
        {
            shutter.swingingTransform = leaf.Transform;
            shutter.openRotation = new(0, 118, 0);
        });
        window.Add<TappableWindowFX_ROCK>();
    }

    void AddChickOnPerch(Vector3 position)
    {
        Add(Toy.Animal("chick"), position.Add(y: -.1f), FacingCamera, scale: 1.9f)
            .AddTapResponse(sound: "", movement: "Tap").Tapped += Tree.ChickSFX;
        var trunk = (new Vector3(-.6f, Top - 2.2f, 3.2f) - position) / ToyScale;
        var perch = GiantTree.CreateLimb(from: trunk, to: new(-1.2f, -.25f, 0), thickness: .35f);
        AddToyRoot("Perch", position).AddRenderer(perch);
    }

    /// <summary>Adds a level of the egg game with its trees, its nest, its egg, and the triggers that stop the egg on its way.</summary>
    /// <param name="trees">Position of each tree: the horizontal offset, in multiples of the distance that the egg rolls, and the storey,
    /// from the top down.</param>
    /// <param name="hasRim">Whether there is a long branch on each side, along which an egg that misses the nest rolls into the
    /// nest.</param>
    LevelController AddLevel(string name, (float SideOffset, int Storey)[] trees, (float SideOffset, int Storey) nest, bool hasRim)
    {
        var root = Add(name);
        using var _ = WithParent(root.Transform);
        var level = root.Add<LevelController>();
        level.trees = [.. trees.Select(tree => AddTree(GetPosition(tree.SideOffset, tree.Storey)))];
        var nestPosition = GetPosition(nest.SideOffset, nest.Storey).Add(y: 1.25f);
        var nestObject = AddNest(nestPosition, hasRim ? 1.7f : 2.8f);
        if (hasRim) AddLongBoughs(nestPosition);
        // The egg stops above each tree and above the nest, and falls straight down from there.
        for (int storey = 0; storey <= nest.Storey; storey++)
            level.targetToCameraPointPairs.Add(AddStop(storey, visibleStorey: Math.Min(storey, nest.Storey - 1)));
        level.egg = AddEgg(level, nestObject, nestPosition.Y);
        root.IsActive = false;
        return level;
    }

    /// <summary>
    /// Adds the trigger that stops the egg above a storey, and returns it with the camera pose for the next section of the path.
    /// </summary>
    /// <param name="visibleStorey">Storey that the camera shows from then on. Above the nest, this is still the storey of the last
    /// tree.</param>
    TargetCameraPair AddStop(int storey, int visibleStorey)
    {
        float triggerHeight = Top - storey * StoreyHeight + (storey == 0 ? 1.35f : StoreyHeight - 1);
        float cameraHeight = Top - visibleStorey * StoreyHeight - (visibleStorey == 0 ? 1 : .75f);
        return new(AddZone("Open air", triggerHeight, thickness: .4f), GetCameraPose(cameraHeight));
    }

    static Vector3 GetPosition(float sideOffset, int storey) => new(sideOffset * SideDistance, Top - storey * StoreyHeight, 0);

    // Adds an invisible trigger across the whole view, behind all objects that the player can touch.
    SceneObject AddZone(string name, float height, float thickness) =>
        Add(name, new(0, height, .35f)).WithBoxCollider(new(18, thickness, .1f), isTrigger: true);

    Tree AddTree(Vector3 fork)
    {
        const float ForkHeight = BlossomTree.ForkHeight;
        var foot = fork.Add(y: -ForkHeight * ToyScale);
        if (fork.X != 0) AddLimbBelow(foot);
        AddToyRoot("Cushion", foot.Add(y: -.12f, z: .05f)).AddRenderer(BlossomTree.Cluster);
        var tree = AddToyRoot("Tree", foot);
        tree.AddRenderer(BlossomTree.Model);
        tree.AddTouchArea(new Vector3(8.6f, 3.6f, 2), new(0, ForkHeight - .9f, 0));
        tree.Add<PhysicsBody>(static body => body.IsDynamic = false);
        foreach (float side in stackalloc[] { -1f, 1 })
            for (int i = 1; i < BlossomTree.BoughOutline.Length; i++)
                AddBoard(tree, CornerAt(i - 1, side), CornerAt(i, side));
        return tree.Add<Tree>();

        static Vector2 CornerAt(int corner, float side) =>
            BlossomTree.BoughOutline[corner] * new Vector2(side, 1) + new Vector2(0, ForkHeight);
    }

    // Adds the branch of the giant tree on which a small tree stands.
    void AddLimbBelow(Vector3 foot)
    {
        var offsetToTrunk = new Vector3(0, foot.Y - 1.1f, 3) - foot;
        var limb = GiantTree.CreateLimb(from: offsetToTrunk / ToyScale, to: new(0, -.7f, .5f), thickness: .75f);
        AddToyRoot("Limb", foot).AddRenderer(limb);
    }

    // Adds a collider between two points, on which an egg can roll.
    static void AddBoard(SceneObject parent, Vector2 from, Vector2 to)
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
        var nest = AddToyRoot("Nest", position);
        nest.AddRenderer(TreeDwellings.Nest);
        AddToyRoot("Twigs", position.Add(y: -.95f)).AddRenderer(BlossomTree.Cluster);
        return nest.WithBoxCollider(new(width / ToyScale, 1.1f, 1.6f), new(0, .3f, 0), isTrigger: true);
    }

    void AddLongBoughs(Vector3 nest)
    {
        foreach (float side in stackalloc[] { -1f, 1 })
        {
            Vector2 inner = new(side * 1.5f, -.1f);
            Vector2 outer = new(side * 17, 2.7f);
            var bough = AddToyRoot("Long bough", nest);
            AddBoard(bough, inner, outer);
            bough.AddRenderer(GiantTree.CreateLongBough(inner, outer));
        }
    }

    Egg AddEgg(LevelController level, SceneObject nest, float nestHeight)
    {
        var firstTree = level.trees[0].Transform.Position;
        var start = AddMarker("Start", new(firstTree.X, Top + 3.9f, 0), yaw: 0);
        var egg = AddToyRoot("Egg", start.Position);
        egg.Add<SphereCollider>(static collider =>
        {
            collider.Radius = .93f;
            collider.Friction = .8f;
            collider.Bounciness = .1f;
        });
        egg.Add<PhysicsBody>(static body => body.FrozenAxes = Axes.OutOfPlane);
        egg.WithShells(new(0xFFFBF2), new(0xF7D9B4));
        var clumps = level.trees.Skip(1).Select(tree => AddClump(tree.Transform.Position, firstTree.X))
            .ToDictionary(static clump => clump.Clump, static clump => clump.Leaves);
        return egg.Add<Egg>(fallingEgg =>
        {
            fallingEgg.level = level;
            fallingEgg.targetObjects = [.. level.targetToCameraPointPairs.Select(static pair => pair.TargetObject)];
            fallingEgg.nestCollider = nest;
            fallingEgg.leaves = clumps;
            fallingEgg.birdPrefab = MakeTemplate(Add(Toy.Animal("chick"), start.Position, scale: 2.4f));
            fallingEgg.dropStartPosition = start;
            fallingEgg.nestWhirl = AddZone("Wind at the nest", nestHeight + 1.9f, thickness: .2f);
            fallingEgg.highWindWhirl = AddZone("High wind", Top + 2.4f, thickness: .2f);
            fallingEgg.crackParticle = AddBurst(ParticleEffect.Stars, default, nest.Transform, scale: 1.3f);
        });
    }

    // Adds a clump of leaves above a tree, through which the egg falls.
    (SceneObject Clump, ParticleSystem Leaves) AddClump(Vector3 tree, float firstTreeX)
    {
        float sideOffset = tree.X > firstTreeX ? .5f : -.5f;
        var clump = AddToyRoot("Blossom", tree.Add(x: sideOffset, y: 2.9f, z: .75f));
        clump.AddRenderer(BlossomTree.Clump);
        clump.WithBoxCollider(new(1.8f, 1, 2.2f), new(0, 0, -1), isTrigger: true);
        return (clump, AddBurst(EggDropEffects.PetalBurst, new(0, 0, -1.2f), clump.Transform));
    }
}
