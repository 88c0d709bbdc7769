namespace Mobbi.FireRescue;

/// <summary>
/// Builder for the scenery over which the helicopter flies: trees, barns and animals on the ground, and clouds, balloons and birds in the
/// sky.
/// </summary>
sealed class Countryside(Scene scene, Transform tileParent)
{
    const int MiddleTile = 1;

    public void AddScenery()
    {
        var tiles = tileParent.Object.GetAllInChildren<ParallaxingElement>();
        for (int i = 0; i < tiles.Count; i++) AddFields(tiles[i], i);
        AddSky(tiles);
    }

    void AddFields(ParallaxingElement tile, int index)
    {
        // Leaves the front of the middle tile free for the mission sites.
        float front = index == MiddleTile ? 7.4f : 3.4f;
        tile.AddOptional(AddToy(Toy.Tree(), new(-6.6f, 0, front + 1.5f), "sfx_leaves_rustle", 1.1f));
        tile.AddOptional(AddToy(Toy.Poplar(), new(6.8f, 0, front + 2.2f), "sfx_leaves_rustle", 1));
        if (index == MiddleTile) return;
        Vector3 yard = new(-1, 0, 8);
        Vector3 meadow = new(2, 0, 2.2f);
        tile.AddRandomOption(mayBeEmpty: false, AddToy(Toy.Barn(), yard, "sfx_wood_knock", .9f),
            AddToy(Toy.Windmill(), yard, "sfx_turbine_spin", .9f));
        tile.AddRandomOption(mayBeEmpty: true, AddToy(Toy.Tractor(), meadow, "sfx_horn", 1, yaw: 110),
            AddToy(Toy.Animal("cow"), meadow, "vo_cow", 1, yaw: 215),
            AddToy(Toy.Animal("horse"), meadow, "vo_horse", 1, yaw: 140));
        tile.AddOptional(AddToy(Toy.Sunflower(), new(-3.6f, 0, -.6f), "sfx_boing_small", 1));
        tile.AddOptional(AddToy(Toy.Sunflower(), new(-4.5f, 0, -.2f), "sfx_boing_small", .85f));
        tile.AddOptional(AddToy(Toy.HayRoll(), new(5, 0, .8f), "sfx_leaves_rustle", 1));
    }

    void AddSky(List<ParallaxingElement> tiles)
    {
        for (int i = 0; i < 12; i++)
        {
            Vector3 position = new(i * 19 % 48 - 24, 9.5f + i * 37 % 40 * .95f, 16 + i * 7 % 12);
            AddDistant(Toy.Cloud(i), position, "sfx_cloud_puff", 2 + i % 3 * .5f);
        }
        AddDistant(Toy.Rainbow(), new(14, 20, 24), "sfx_chime", 1.6f);
        // The sun does not scroll with the landscape, because it is far away.
        AddToy(Toy.Sun(), new(9, 46, 30), "sun_spin", 4);

        AddNearby(Toy.Kite(), new(14, 8.5f, 6), "sfx_leaves_rustle", 1.5f);
        AddHotAirBalloon([Palette.Honey, Palette.Poppy], Characters.Pirate, new(-12, 14, 7));
        for (int i = 0; i < 3; i++)
        {
            var goose = AddNearby(Toy.Animal("goose"), new(2 - 1.7f * i, 19.5f + i % 2 * 1.1f, 7 + i), "vo_goose", 1.2f, yaw: 80);
            goose.Require<Animator>().SetBool("isFlying", true);
        }
        AddHotAirBalloon([Palette.Plum, Palette.Blossom], Characters.Queen, new(12, 26, 8));

        // A pig that hangs from balloons, and two sheep that sleep on a cloud.
        AddNearby(Toy.Balloons(), new(-13, 33.4f, 6), "sfx_balloon_squeak", 2);
        AddNearby(Toy.Animal("pig"), new(-13, 32, 6), "vo_pig", 1.4f, yaw: 140);
        Vector3 cloud = new(3, 38, 9);
        AddNearby(Toy.Cloud(kind: 1), cloud, "sfx_cloud_puff", 4);
        for (int i = 0; i < 2; i++)
        {
            var sheep = AddNearby(Toy.Animal("sheep"), cloud + new Vector3(1.8f * i - .9f, 3 - .4f * i, -.6f), "vo_sheep", 2, 150 + 60 * i);
            sheep.Require<Animator>().SetBool("isSleeping", true);
        }

        // Adds three copies of a distant object, which is still visible beyond the ends of the landscape. The copies are one landscape
        // apart, so that the player does not notice when the tiles wrap around.
        void AddDistant(Toy toy, Vector3 position, string sound, float scale)
        {
            for (int copy = -1; copy <= 1; copy++)
                AddToy(toy, position.Add(x: copy * Land.PatternLength), sound, scale, tiles[MiddleTile].Transform);
        }

        // Adds a nearby object to the tile below it. The object is off the screen when this tile wraps around.
        SceneObject AddNearby(Toy toy, Vector3 position, string sound, float scale, float yaw = 0)
        {
            var tile = tiles.MinBy(tile => MathF.Abs(tile.Transform.Position.X - position.X))!.Transform;
            return AddToy(toy, position.Add(x: -tile.Position.X), sound, scale, tile, yaw);
        }

        void AddHotAirBalloon(Colour[] colours, Appearance passenger, Vector3 position)
        {
            var balloon = AddNearby(Toy.HotAirBalloon(colours), position, "sfx_balloon_squeak", 1.5f);
            var figure = scene.Add(Toy.Person(passenger), default, parent: balloon.Require("Basket").Transform);
            figure.Require<Animator>().Play(FigureClips.Waving.RepeatEvery(3, FigureClips.Idling));
        }
    }

    SceneObject AddToy(Toy toy, Vector3 position, string sound, float scale, Transform? parent = null, float yaw = 0)
    {
        var sceneObject = scene.Add(toy, position, yaw, scale, parent);
        sceneObject.AddTapResponse(sound);
        sceneObject.Add<SkyTouchForwarder>();
        return sceneObject;
    }
}
