namespace Mobbi.SpringToLife;

/// <summary>
/// Egg game sub-scene: a giant tree in the evening. Small blossom trees grow on its branches, and an egg falls from one to the next.
/// </summary>
sealed class EggDropScene : SpringSubScene
{
    /// <summary>Height of the fork in the topmost small tree, in units.</summary>
    public const float Top = 10.2f;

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
        var game = AddController<SceneController_ROCK>();
        AddScenery();
        EggDropLevels levels = new(this);
        game.levels =
        [
            levels.AddLevel("Anywhere", [new(0, 0), new(-1, 1), new(1, 1)], nest: new(0, 2), hasLongBranches: true),
            levels.AddLevel("Right and left", [new(-.5f, 0), new(.5f, 1), new(-.5f, 2)], nest: new(-.5f, 3), hasLongBranches: true),
            levels.AddLevel("Left and right", [new(.5f, 0), new(-.5f, 1), new(.5f, 2)], nest: new(-.5f, 3), hasLongBranches: false),
        ];
        game.dreamTransition = CurtainTransition.Create<CurtainTransition>(AddCanvas("Curtain", new(1280, 720), distance: 4),
            EggDropEffects.TreeCurtain);
    }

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
        var branch = GiantTree.CreateThickBranch(from: trunk, to: new(.2f, -1.5f, .8f), thickness: .6f);
        AddToyRoot("Tree house limb", position).AddRenderer(branch);
        var window = AddToyRoot("Tree house", position);
        window.AddRenderer(TreeDwellings.House);
        window.AddTouchArea(1.5f);
        var leaf = window.AddPart("Shutter", TreeDwellings.Shutter, new(-1.2f, 0, -.6f));
        Add(Toy.Animal("owl"), new(0, -1.22f, .1f), FacingCamera, scale: .8f, window.Transform).DisableColliders();
        window.Add<TappableWindowOrDoor>(shutter =>
        {
            shutter.swingingTransform = leaf.Transform;
            shutter.openRotation = new(0, 118, 0);
        });
        window.Add<TappableWindowFX_ROCK>();
    }

    void AddChickOnPerch(Vector3 position)
    {
        Add(Toy.Animal("chick"), position.Add(y: -.18f), FacingCamera, scale: 1.9f)
            .AddTapResponse(sound: "", movement: "Tap").Tapped += Tree.ChickSFX;
        var trunk = (new Vector3(-.6f, Top - 2.2f, 3.2f) - position) / ToyScale;
        var perch = GiantTree.CreateThickBranch(from: trunk, to: new(-1.2f, -.25f, 0), thickness: .35f);
        AddToyRoot("Perch", position).AddRenderer(perch);
    }

    /// <summary>Returns the camera pose for viewing the giant tree at a given height.</summary>
    public static CameraPose GetCameraPose(float height) => new(new(0, height + .5f, -12.6f), new(0, height, 1));
}
