namespace Mobbi.FireRescue;

/// <summary>What goes by: trees, barns and animals below, and clouds, balloons and birds up to where the helicopter can fly.</summary>
sealed class Countryside(Scene scene, Transform tiles)
{
    public void AddScenery()
    {
        var ring = tiles.Object.GetAllBelow<ParallaxingElement>();
        for (int i = 0; i < ring.Count; i++) AddFields(ring[i], i);
        Sky(ring);
    }

    void AddFields(ParallaxingElement tile, int number)
    {
        // The stage in the middle stays free.
        float front = number == 1 ? 7.4f : 3.4f;
        tile.AddOptional(AddToy(Toy.Tree(), new(-6.6f, 0, front + 1.5f), "sfx_leaves_rustle", 1.1f));
        tile.AddOptional(AddToy(Toy.Poplar(), new(6.8f, 0, front + 2.2f), "sfx_leaves_rustle", 1));
        if (number == 1) return;
        Vector3 yard = new(-1, 0, 8);
        Vector3 meadow = new(2, 0, 2.2f);
        tile.AddOneOf(false, AddToy(Toy.Barn(), yard, "sfx_wood_knock", .9f), AddToy(Toy.Windmill(), yard, "sfx_turbine_spin", .9f));
        tile.AddOneOf(true, AddToy(Toy.Tractor(), meadow, "sfx_horn", 1, yaw: 110),
            AddToy(Toy.Animal("cow"), meadow, "vo_cow", 1, yaw: 215),
            AddToy(Toy.Animal("horse"), meadow, "vo_horse", 1, yaw: 140));
        tile.AddOptional(AddToy(Toy.Sunflower(), new(-3.6f, 0, -.6f), "sfx_boing_small", 1));
        tile.AddOptional(AddToy(Toy.Sunflower(), new(-4.5f, 0, -.2f), "sfx_boing_small", .85f));
        tile.AddOptional(AddToy(Toy.HayRoll(), new(5, 0, .8f), "sfx_leaves_rustle", 1));
    }

    void Sky(List<ParallaxingElement> ring)
    {
        for (int i = 0; i < 12; i++)
            Spread(Toy.Cloud(i), new(i * 19 % 48 - 24, 9.5f + i * 37 % 40 * .95f, 16 + i * 7 % 12), "sfx_cloud_puff", 2 + i % 3 * .5f);
        Spread(Toy.Rainbow(), new(14, 20, 24), "sfx_chime", 1.6f);
        // As far off as it is, the sun does not go by.
        AddToy(Toy.Sun(), new(9, 46, 30), "sun_spin", 4);

        Meet(Toy.Kite(), new(14, 8.5f, 6), "sfx_leaves_rustle", 1.5f);
        Fly([Palette.Honey, Palette.Poppy], Characters.Pirate, new(-12, 14, 7));
        for (int i = 0; i < 3; i++)
            Meet(Toy.Animal("goose"), new(2 - 1.7f * i, 19.5f + i % 2 * 1.1f, 7 + i), "vo_goose", 1.2f, 80)
                .Require<Animator>().SetBool("isFlying", true);
        Fly([Palette.Plum, Palette.Blossom], Characters.Queen, new(12, 26, 8));
        // Whoever climbs higher still meets a pig that has gone up with its balloons, and sheep that sleep on a cloud.
        Meet(Toy.Balloons(), new(-13, 33.4f, 6), "sfx_balloon_squeak", 2);
        Meet(Toy.Animal("pig"), new(-13, 32, 6), "vo_pig", 1.4f, 140);
        Vector3 bed = new(3, 38, 9);
        Meet(Toy.Cloud(1), bed, "sfx_cloud_puff", 4);
        for (int i = 0; i < 2; i++)
            Meet(Toy.Animal("sheep"), bed + new Vector3(1.8f * i - .9f, 3 - .4f * i, -.6f), "vo_sheep", 2, 150 + 60 * i)
                .Require<Animator>().SetBool("isSleeping", true);

        // What is far off is seen beyond the ends of the ring. It is there three times, so that it is the same picture when the ring jumps.
        void Spread(Toy toy, Vector3 position, string sound, float scale)
        {
            for (int round = -1; round <= 1; round++) AddToy(toy, position.Add(x: round * Land.PatternLength), sound, scale,
                ring[1].Transform);
        }

        // What is near goes by with the tile below it, and is out of the picture when that jumps.
        SceneObject Meet(Toy toy, Vector3 position, string sound, float scale, float yaw = 0)
        {
            var tile = ring.MinBy(tile => MathF.Abs(tile.Transform.Position.X - position.X))!.Transform;
            return AddToy(toy, position.Add(x: -tile.Position.X), sound, scale, tile, yaw);
        }

        void Fly(Colour[] colours, Appearance passenger, Vector3 position)
        {
            var balloon = Meet(Toy.HotAirBalloon(colours), position, "sfx_balloon_squeak", 1.5f);
            scene.Add(Toy.Person(passenger), default, parent: balloon.Require("Basket").Transform).Require<Animator>()
                .Play(FigureClips.Waving.RepeatEvery(3, FigureClips.Idling));
        }
    }

    SceneObject AddToy(Toy toy, Vector3 position, string sound, float scale, Transform? parent = null, float yaw = 0)
    {
        var sceneObject = scene.Add(toy, position, yaw, scale, parent);
        sceneObject.WithTapResponse(sound);
        sceneObject.Add<SkyToy>();
        return sceneObject;
    }
}
