namespace Mobbi.RescueAdventure;

/// <summary>Cat rescue sub-scene: an autumn park with a cat in a tree, and a cloud menu of pillars to drag into the scene.</summary>
sealed class CatRescueScene : SubScene
{
    /// <summary>X coordinate of the camera.</summary>
    const float CameraX = -.55f;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Golden;
        LookFrom(new(CameraX, 3, -8.4f), new(CameraX, 2.12f, .6f));
        SetSoundscape("rescue", ambience: "forest");
        AddPark();

        var game = AddController<CatRescueGameController>();
        game.aSource = game.Add<SoundSource>();
        game.correctClip = FindSound("success_ping");
        game.incorrectClip = FindSound("wrong_boing");
        game.correctSequence = FindSound("harp_gliss");
        game.blockCreatedClip = FindSound("brick_click");
        game.pillarTemplate = this.AddPillarPrefab();
        game.baseMarker = this.AddBaseMarkerPrefab();
        game.cat = this.AddCat();
        game.kid = this.AddKid();
        game.dog = this.AddDog();
        game.growingTree = this.AddGrowingTree();
        ConnectCharacters(game);
        game.cloudMenuController = this.AddPillarMenu();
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
        Add(Toy.Mushroom(), new(3.4f, 0, 1.1f), yaw: 20, scale: .8f).AddTapResponse(sound: "sfx_boing_small");
        Scatter(Toy.Bush(new(0xD8803C)), sound: "sfx_leaves_rustle", scale: 1, (-6.3f, 3.4f), (3.9f, 3), (5.6f, 2.6f));
    }

    /// <summary>Connects the cat, the kid, the dog and the tree with each other.</summary>
    static void ConnectCharacters(CatRescueGameController game)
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
}
