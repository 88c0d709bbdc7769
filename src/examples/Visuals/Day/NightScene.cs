/*
 * Sets the light, the sounds and the sleepers of the night place, on land that is shared with its
 * neighbours. DayScene switches its sun and clouds off for this place, so the moon and the stars
 * are made here, as children of a Sky that is also handed to Data. Whatever answers to a touch
 * does so through Friend.
 */
using Mobbi;
using Mobbi.Tottle;

namespace Toybox.Examples;

/// <summary>Everybody sleeps but the owl. The moon and the stars can be touched.</summary>
sealed class NightScene : SubScene
{
    protected override bool SharesLand => true;

    protected override void Build()
    {
        Stage.Mood = DayMoods.Night with { Lamps = [new(new(-6, 2.4f, 4.6f), 7, new(1.2f, .78f, .36f)),
            new(new(6.8f, 2.4f, 5.4f), 6, new(.7f, .6f, .34f))] };
        (Data.musicLoop, Data.ambientLoop) = (Sound.Clip("mus_bedtime_loop"), Sound.Clip("ambience_night_loop"));
        Add(Toy.Tent(Palette.Poppy, Palette.Honey), new(-6.6f, 0, 6.8f), -14, 1.2f);
        Add(Toy.Tent(Palette.Lagoon, Palette.Milk), new(7.4f, 0, 7.4f), 16, 1.1f);
        var log = Add(Toy.Log(2.8f), new(-1.6f, 0, 1.2f), -15);
        // The sleeper is a child of the log's Seat and moves along with it. A log without a Seat
        // would fail here.
        var sleeper = Add(Toy.Person(Folk.Zuri), parent: log.Find("Seat")!.Transform);
        // Sleeping is the default expression and not a pushed one, which would pass after its
        // time.
        sleeper.WithFace<TottleHumanFace>(static face => face.DefaultExpression = HumanExpression.Sleeping);
        sleeper.Get<Animator>()!.SetBool("IsSitting", true);
        sleeper.With<Friend>().sound = "vo_character_snore";
        var bear = Add(Toy.AnimalFigure("bear"), new(1.4f, 0, 1.6f), 205, 1.1f);
        bear.Get<Animator>()!.SetBool("IsSleeping", true);
        bear.With<Friend>().sound = "bear_growl";
        Add(Toy.Stump(), new(4.6f, 0, 1.4f), scale: 1.4f);
        // Has the stump's x and z and sits 1.16 above the ground, so moving or scaling the stump
        // means moving the owl as well.
        var owl = Add(Toy.Animal("owl"), new(4.6f, 1.16f, 1.4f), 195, 1.2f).With<Friend>();
        (owl.move, owl.sound, owl.call, owl.callSound) = ("Land", "owl_hoot", "Land", "owl_hoot");
        foreach (var (x, z, size) in new[] { (-11.8f, 8.4f, 1.3f), (1.2f, 10.6f, 1.15f), (3.4f, 11.4f, .9f), (12, 9, 1.2f) })
            Add(Toy.Fir(), new(x, 0, z), x * 40, size);

        var sky = Data.sky = Add<Sky>(name: "Stars");
        var moon = Add(Toy.Moon(), new(14, 14.6f, 43), 0, 2.1f, sky.Transform).With<Friend>();
        (moon.move, moon.sound) = ("Bounce", "moon_bounce");
        foreach (var (x, y, size) in new[] { (-17f, 15.5f, .9f), (-11, 18, .7f), (-5.5f, 15.8f, 1), (1, 18.2f, .8f), (6.6f, 16, .7f),
            (21.5f, 13.8f, .8f) })
        {
            var star = Add(Toy.Star(), new(x, y, 43), 0, size, sky.Transform).With<Friend>();
            (star.move, star.sound) = ("Spin", "star_chime");
        }
    }
}
