namespace Mobbi.RescueAdventure;

/// <summary>Sub-scene of the cat rescue: an autumn park with a cat in a tree, and a cloud from which the player drags pillars.</summary>
sealed class CatRescueScene : SubScene
{
    /// <summary>Position of the foot of the cat's tree.</summary>
    static readonly Vector3 foot = new(1.55f, 0, .9f);

    /// <summary>Z coordinate of the line on which the dog runs.</summary>
    const float DogLaneZ = -.35f;

    /// <summary>X coordinate of the camera in the cat rescue sub-scene.</summary>
    const float CameraX = -.55f;

    CatRescueGameController game = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Golden;
        LookFrom(new(CameraX, 3, -8.4f), new(CameraX, 2.12f, .6f));
        SetSoundscape("rescue", ambience: "forest");
        AddPark();

        game = AddController<CatRescueGameController>();
        game.aSource = game.Add<SoundSource>();
        game.correctClip = FindSound("success_ping");
        game.incorrectClip = FindSound("wrong_boing");
        game.correctSequence = FindSound("harp_gliss");
        game.blockCreatedClip = FindSound("brick_click");
        game.pillarTemplate = AddPillar();
        game.baseMarker = AddMarker();
        game.cat = AddCat();
        game.kid = AddKid();
        game.dog = AddDog();
        game.growingTree = AddTree();
        ConnectCharacters();
        game.cloudMenuController = AddCloud();
    }

    void AddPark()
    {
        var grass = Pattern.Grass(new(0xB9B04C), new(0xF4A23C));
        var trees = Skyline.Trees(new(0xF0B060), new(0xE89868)) with { Height = .85f };
        Add(new LandBackdrop(grass, trees) { BackZ = 13 });
        Add(Weather.CreateLeaves(Palette.Carrot, Palette.Poppy, Palette.Honey), new(0, 4, 2));
        Add(new FloorPanel(Pattern.Sand(new(0xE8C890))) { Width = 80, FrontZ = 7, BackZ = 9.4f, IsSolid = false }, new(0, .03f, 0));
        Add(Toy.Bench(), new(-3.6f, 0, 3.1f), yaw: 0).AddTapResponse(sound: "sfx_wood_knock");
        Add(Toy.LampPost(Palette.Pine), new(-5.2f, 0, 3.1f)).AddTapResponse(sound: "sfx_bell");
        Add(Toy.Mushroom(), new(3.4f, 0, .2f), yaw: 20, scale: .8f).AddTapResponse(sound: "sfx_boing_small");
        Scatter(Toy.Bush(new(0xD8803C)), sound: "sfx_leaves_rustle", scale: 1, (-6.3f, 3.4f), (3.9f, 3), (5.6f, 2.6f));
    }

    /// <summary>Sets the references between the cat, the kid, the dog and the tree.</summary>
    void ConnectCharacters()
    {
        var cat = game.cat;
        var kid = game.kid;
        var dog = game.dog;
        var tree = game.growingTree;

        cat.kid = kid;
        cat.dog = dog;
        cat.tree = tree;

        kid.cat = cat;
        kid.dog = dog;

        dog.cat = cat;
        dog.kid = kid;
        dog.tree = tree;

        tree.cat = cat;
    }

    SceneObject AddPillar()
    {
        var pillar = Add("Pillar");
        pillar.Add<StackedBricksPillar>(stack => stack.modelRenderer = pillar.AddRenderer(model: null));
        return MakeTemplate(pillar);
    }

    SceneObject AddMarker()
    {
        var marker = Add("Base");
        marker.WithModel(CatToys.Base);
        var ring = marker.AddChild("Ring").WithModel(CatToys.Ring);
        ring.Add<Glow>(static glow =>
        {
            glow.Colour = Palette.Honey;
            glow.Radius = .8f;
        });
        ring.Add<Blinking>().frequency = .8f;
        marker.Add<BlockBaseController>(controller => controller.blockBaseHighlighter = MakeTemplate(ring));
        return MakeTemplate(marker);
    }

    GrowingTree AddTree()
    {
        var tree = Add("Tree", foot);
        var visual = tree.AddChild("Look", scale: ToyScale);
        return tree.Add<GrowingTree>(growingTree =>
        {
            growingTree.treeRenderer = visual.AddRenderer(CatToys.Trees[0]);
            growingTree.tierMeshes = CatToys.Trees;
            growingTree.aSource = tree.Add<SoundSource>();
            growingTree.growClip = FindSound("grow_up");
        });
    }

    CatRescueCat AddCat()
    {
        var toy = Add(Toy.Animal("cat"), new(-1.7f, 0, DogLaneZ), yaw: 160, scale: 1.15f);
        return toy.AddCharacter<CatRescueCat>(cat =>
        {
            cat.negativeClip = FindSound("cat_sad");
            cat.happyClip = FindSound("cat_purring");
            cat.meowClip = FindSound("cat_meow");
            cat.chasedByDogClip = FindSound("cat_scream");
            cat.scaredClip = FindSound("cat_meow_short");
            cat.hopAlongClip = FindSound("hop");
            cat.jupmProgressClips = [.. Enumerable.Range(1, 6).Select(step => FindSound($"step_note_{step:00}"))];
        });
    }

    CatRescueKid AddKid()
    {
        var kid = AddRoundPerson<CatRescueKid>(Characters.Zuri, new(-2.9f, 0, DogLaneZ), yaw: 150, scale: 1.3f, moves: RescueAnimators.Kid);
        kid.catParent = AddMarker("In its arms", new(.12f, -.52f, .85f), yaw: 48, parent: kid.Require<RiggedModelRenderer>()[Joint.Body]);
        kid.cameraZoomPos = AddMarker("Zoom", new(0, 1.1f, 0), parent: kid.Transform);
        kid.worriedClip = FindSound("vo_character_uh_oh");
        kid.encourageClip = FindSound("vo_character_calling");
        kid.celebrateClip = FindSound("vo_character_yay");
        kid.reuniteClip = FindSound("vo_character_hooray");
        return kid;
    }

    CatRescueDog AddDog()
    {
        var toy = Add(Toy.Animal("dog"), new(-30, 0, DogLaneZ), yaw: 90, scale: 1.15f);
        toy.Require<Animator>().Controller = RescueAnimators.Dog;
        return toy.AddCharacter<CatRescueDog>(dog =>
        {
            dog.barkClip = FindSound("dog_bark");
            dog.moanClip = FindSound("dog_moan");
            dog.shakeClip = FindSound("dog_shake");
            dog.peeClip = FindSound("peeing");
        });
    }

    CloudMenuController AddCloud()
    {
        // The canvas is in front of the tree, but behind the pillars that the player drags out of the cloud.
        var canvas = AddCanvas("Cloud menu", new(1280, 720), distance: 8.8f);
        var cloud = canvas.Rect.AddChild("Cloud", new(620, 214), new(-170, -4), new(.5f, 1));
        cloud.Add<UiImage>(static image => image.Texture = CloudPicture.Picture);
        return cloud.Add<CloudMenuController>(menu =>
        {
            menu.contentRect = cloud.AddChild("Pillars", new(580, 170), new(0, 2));
            menu.tierIconsVariants = CatToys.RenderIcons();
            menu.iconSize = new(104, 187.2f);
            menu.spacing = 108;
            menu.wobbleControllerChangingMenu = canvas.Add<WobbleControllerChangingMenu>(wobble =>
            {
                wobble.aSource = canvas.Add<SoundSource>();
                wobble.promptClip = FindSound("brick_prompt");
            });
        });
    }
}
