/*
 * Sets a desert road for a RoadController and gives it the parts it drives: the land, the van and
 * the rainbow. The van never gets a speed of its own; the controller changes the speed of the land
 * instead. Build passes Furnish to AddTiles, which uses it to fill the tiles of that row.
 */
using Mobbi;
using Toybox.Toys.Effects;

namespace Toybox.Examples;

/// <summary>A road through the desert that never ends: the van stays, and the land goes by, three pictures to each side.</summary>
sealed class RoadScene : SubScene
{
    const float Stretch = Skyline.Repeat;

    protected override void Build()
    {
        Stage.Mood = Moods.Golden;
        Data.musicLoop = Sound.Clip("mus_spring_loop");
        var road = AddController<RoadController>();
        road.land = Add<ParallaxingRow>(name: "Land");
        road.land.spriteWidth = Stretch;
        road.land.backgrounds = road.land.Object.AddTiles(Stretch, Furnish);

        road.van = Add(Toy.CamperVan(), new(1, .07f, 0), 90, 1.15f, name: "Van").With<Friend>();
        road.van.move = road.van.call = "Bounce";
        road.van.sound = road.van.callSound = "car_engine_horn_01";
        road.hosts = [road.van];
        Look[] family = [Folk.Camper, Folk.Explorer, Folk.Zuri, Folk.Leo];
        // Zip stops at the shorter of the two lists, so at most four seats are taken and a fifth
        // would stay empty.
        foreach (var (seat, look) in road.van.GetAllBelow<SpotMark>().Where(static spot => spot.Kind == SpotKind.Seat).Zip(family))
            Add(Toy.Person(look), parent: seat.Transform).Get<Animator>()!.SetBool("IsSitting", true);
        road.rainbow = Add<RainbowTrail>(new(-3, 2.4f, 0));
        road.rainbow.length = 18;
    }

    void Furnish(ParallaxingElement tile, int number)
    {
        Add(new Flooring(Pattern.Sand(new(0xECB878))) { Wide = Stretch, Back = 16, IsSolid = false }, parent: tile.Transform);
        Add(Skyline.Mesas() with { Wide = Stretch }, new(0, 0, 16), parent: tile.Transform);
        Add(new Flooring(Pattern.Slabs(new(0x8C88A0))) { Wide = Stretch, Front = -2.8f, Back = 3.2f, IsSolid = false }, new(0, .05f, 0),
            parent: tile.Transform);
        for (int i = 0; i < 6; i++)
        {
            // The six things stand 8 apart, from x = -20 to 20, at depths from 6 to 12. The tile's
            // number shifts the depths, so neighbouring tiles differ: for i = 1 it is 9 on tile 0
            // and 10 on tile 1.
            Vector3 at = new((i - 2.5f) * 8, 0, 6 + (i * 3 + number) % 7);
            // Camels come at i = 2 and 5. The rest are cacti, by turns small with one arm and
            // large with two.
            var thing = i % 3 == 2
                ? Add(Toy.Animal("camel"), at, 220, 1.3f) : Add(Toy.Cactus(arms: 1 + i % 2), at, scale: 1.2f + i % 2 * .5f);
            thing.Answers();
            tile.Sometimes(thing);
        }
    }
}
