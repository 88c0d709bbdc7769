namespace Mobbi.FireRescue;

/// <summary>
/// Builds the scenery below and around the helicopter: trees, barns and animals on the ground, and clouds, balloons and birds in the sky.
/// </summary>
sealed class CountrysideBuilder(Scene scene, Transform tileParent)
{
    const int MiddleTile = 1;

    readonly List<ParallaxingElement> tiles = tileParent.Object.GetAllInChildren<ParallaxingElement>();

    public void AddScenery()
    {
        for (int i = 0; i < tiles.Count; i++)
        {
            AddTrees(tiles[i], isMiddle: i == MiddleTile);
            if (i != MiddleTile) AddFarm(tiles[i]);
        }
        AddDistantSky();
        AddFlyingObjects();
        AddFlyingPig();
        AddSheepOnCloud();
    }

    void AddTrees(ParallaxingElement tile, bool isMiddle)
    {
        // Leaves the front of the middle tile free for the mission sites.
        float front = isMiddle ? 7.4f : 3.4f;
        tile.AddOptional(AddToy(Toy.Tree(), new(-6.6f, 0, front + 1.5f), sound: "sfx_leaves_rustle", scale: 1.1f));
        tile.AddOptional(AddToy(Toy.Poplar(), new(6.8f, 0, front + 2.2f), sound: "sfx_leaves_rustle"));
    }

    void AddFarm(ParallaxingElement tile)
    {
        Vector3 yard = new(-1, 0, 8);
        tile.AddRandomOption(mayBeEmpty: false,
            AddToy(Toy.Barn(), yard, sound: "sfx_wood_knock", scale: .9f),
            AddToy(Toy.Windmill(), yard, sound: "sfx_turbine_spin", scale: .9f));

        Vector3 meadow = new(2, 0, 2.2f);
        tile.AddRandomOption(mayBeEmpty: true,
            AddToy(Toy.Tractor(), meadow, sound: "sfx_horn", yaw: 110),
            AddToy(Toy.Animal("cow"), meadow, sound: "vo_cow", yaw: 215),
            AddToy(Toy.Animal("horse"), meadow, sound: "vo_horse", yaw: 140));

        tile.AddOptional(AddToy(Toy.Sunflower(), new(-3.6f, 0, -.6f), sound: "sfx_boing_small"));
        tile.AddOptional(AddToy(Toy.Sunflower(), new(-4.5f, 0, -.2f), sound: "sfx_boing_small", scale: .85f));
        tile.AddOptional(AddToy(Toy.HayRoll(), new(5, 0, .8f), sound: "sfx_leaves_rustle"));
    }

    void AddDistantSky()
    {
        const int CloudCount = 12;
        for (int i = 0; i < CloudCount; i++)
            AddDistant(Toy.Cloud(i), GetCloudPosition(i), sound: "sfx_cloud_puff", scale: 2 + i % 3 * .5f);
        AddDistant(Toy.Rainbow(), new(14, 20, 24), sound: "sfx_chime", scale: 1.6f);
        // The sun does not scroll with the landscape, because it is far away.
        AddToy(Toy.Sun(), new(9, 46, 30), sound: "sun_spin", scale: 4);
    }

    // Spreads the clouds irregularly, but in the same way each time.
    static Vector3 GetCloudPosition(int i)
    {
        float x = i * 19 % 48 - 24;
        float height = 9.5f + i * 37 % 40 * .95f;
        float depth = 16 + i * 7 % 12;
        return new(x, height, depth);
    }

    void AddFlyingObjects()
    {
        AddNearby(Toy.Kite(), new(14, 8.5f, 6), sound: "sfx_leaves_rustle", scale: 1.5f);
        AddHotAirBalloon([Palette.Honey, Palette.Poppy], Characters.Pirate, new(-12, 14, 7));
        AddGeese();
        AddHotAirBalloon([Palette.Plum, Palette.Blossom], Characters.Queen, new(12, 26, 8));
    }

    void AddGeese()
    {
        for (int i = 0; i < 3; i++)
        {
            var goose =
                AddNearby(Toy.Animal("goose"), new(2 - 1.7f * i, 19.5f + i % 2 * 1.1f, 7 + i), sound: "vo_goose", scale: 1.2f, yaw: 80);
            goose.Require<Animator>().SetBool("isFlying", true);
        }
    }

    void AddHotAirBalloon(Colour[] colours, Appearance passenger, Vector3 position)
    {
        var balloon = AddNearby(Toy.HotAirBalloon(colours), position, sound: "sfx_balloon_squeak", scale: 1.5f);
        var figure = scene.Add(Toy.Person(passenger), default, parent: balloon.Require("Basket").Transform);
        figure.Require<Animator>().Play(WavingClips.Waving.RepeatEvery(3, FigureClips.Idling));
    }

    void AddFlyingPig()
    {
        AddNearby(Toy.Balloons(), new(-13, 33.4f, 6), sound: "sfx_balloon_squeak", scale: 2);
        AddNearby(Toy.Animal("pig"), new(-13, 32, 6), sound: "vo_pig", scale: 1.4f, yaw: 140);
    }

    void AddSheepOnCloud()
    {
        Vector3 cloud = new(3, 38, 9);
        AddNearby(Toy.Cloud(kind: 1), cloud, sound: "sfx_cloud_puff", scale: 4);
        AddSleepingSheep(cloud + new Vector3(-.9f, 3, -.6f), yaw: 150);
        AddSleepingSheep(cloud + new Vector3(.9f, 2.6f, -.6f), yaw: 210);
    }

    void AddSleepingSheep(Vector3 position, float yaw)
    {
        var sheep = AddNearby(Toy.Animal("sheep"), position, sound: "vo_sheep", scale: 2, yaw);
        sheep.Require<Animator>().SetBool("isSleeping", true);
    }

    // Adds three copies of a distant object, which is still visible beyond the ends of the landscape. The copies are one landscape width
    // apart, so that the player does not notice when the landscape tiles wrap around.
    void AddDistant(Toy toy, Vector3 position, string sound, float scale)
    {
        for (int copy = -1; copy <= 1; copy++)
            AddToy(toy, position.Add(x: copy * Land.PatternLength), sound, scale, parent: tiles[MiddleTile].Transform);
    }

    // Adds a nearby object to the landscape tile below it. The object is off the screen when this tile wraps around.
    SceneObject AddNearby(Toy toy, Vector3 position, string sound, float scale, float yaw = 0)
    {
        var tile = tiles.MinBy(tile => MathF.Abs(tile.Transform.Position.X - position.X))!.Transform;
        return AddToy(toy, position.Add(x: -tile.Position.X), sound, scale, yaw, tile);
    }

    SceneObject AddToy(Toy toy, Vector3 position, string sound, float scale = 1, float yaw = 0, Transform? parent = null)
    {
        var sceneObject = scene.Add(toy, position, yaw, scale, parent);
        sceneObject.AddTapResponse(sound);
        sceneObject.Add<SkyTouchForwarder>();
        return sceneObject;
    }
}
