namespace Mobbi.WinterHoliday;

/// <summary>Sub-scene where the player builds a snowman out of snow bricks at noon, beside two kids who throw snowballs.</summary>
sealed class SnowmanScene : SubScene
{
    public override float ToyScale => .5f;

    protected override void Build()
    {
        LookFrom(new(0, 2.9f, -17.8f), new(0, 3.95f, 0));
        LightingZone.Lighting = CreateLighting();
        SetSoundscape("snowman", ambience: "wind");
        AddLand();
        var controller = AddController<SnowmanBuildingSceneController>();
        var buildingPrefab = new SnowmanBuildingPrefab(this);
        var building = buildingPrefab.AddBuilding();
        var menu = buildingPrefab.AddMenu(building);
        controller.IdlePrompted += menu.WobbleButtons;
        var snowball = SnowballPrefab.AddTo(this);
        SnowbuildingKid first = SnowbuildingKidPrefab.AddTo(this, Characters.Tom, x: -2.95f, scarf: Palette.Leaf);
        SnowbuildingKid second = SnowbuildingKidPrefab.AddTo(this, Characters.Zuri, x: 2.95f, scarf: Palette.Honey);
        SetUpKid(first, second, snowball, menu);
        SetUpKid(second, first, snowball, menu);
        Leaving += first.TransitionAway;
        controller.snowbuildingKid = first;
        building.humanBricks = [first, second];
        PolarBearPrefab.AddTo(this, controller);
        // The sleigh crosses this sub-scene and not the grotto, because Santa is standing in front of his cabin there.
        this.AddSleigh<SantaSleigh>(new(0, 6.2f, 9), scale: .8f, controller);
    }

    static LightingPreset CreateLighting() => LightingPresets.Snow with
    {
        SunDirection = Vector3.Normalize(new(-.45f, .9f, -.6f)),
        SunLight = new(.92f, .86f, .76f),
        SkyTop = new(0x1E5CD0),
        SkyMiddle = new(0x4C9CF0),
        SkyBottom = new(0xCFE8FF),
        FogColour = new(0xC4DCFA),
    };

    void SetUpKid(SnowbuildingKid kid, SnowbuildingKid otherKid, SceneObject snowball, BrickMenu menu)
    {
        kid.secondaryKid = otherKid;
        kid.snowballObject = snowball;
        kid.brickUIElement = menu.Buttons[0];
        kid.tutorialBlockPos = AddMarker("First ball", new(0, Grid.LayerHeight, 0));
        Arrived += kid.TransitionComplete;
    }

    void AddLand()
    {
        // The land is so wide that the player cannot fling bricks off it.
        Add(new LandBackdrop(Pattern.Snow(new(0xF2F7FF)), Skyline.Mountains(new(0x9CBCF0), new(0x7098E0)))
        {
            FrontZ = -36,
            BackZ = 15,
            Width = 240,
        });
        Add(Weather.Snow);
        AddFir(x: -8.3f, z: 7, scale: 1.5f);
        AddFir(x: -6.3f, z: 8.6f, scale: 1.2f);
        AddFir(x: 10.7f, z: 7, scale: 1.6f);
        AddFir(x: 6.9f, z: 9.6f, scale: 1.1f);
        Add(Toy.Sledge(Palette.Ocean), new(-6.2f, 0, .6f), yaw: 62, scale: 1.25f).AddTapResponse(sound: "sfx_wood_knock");
        // The igloo and the firs are behind the path of the polar bear.
        Add(Toy.Igloo(), new(8.3f, 0, 7.4f), yaw: 20, scale: .9f).AddTapResponse(sound: "sfx_snow");

        void AddFir(float x, float z, float scale) =>
            Add(Toy.SnowFir(), new(x, 0, z), yaw: 31 * x, scale).AddTapResponse(sound: "sfx_snow");
    }
}
