/*
 * Sets the light, the sounds and the toys of the evening place, on land that is shared with its
 * neighbours. Ducks, cat and moving balloon get their behaviour from components that are only
 * configured here. The lamps' light belongs to the mood and not to the posts, so a post and its
 * light have to be moved together.
 */
using Mobbi;

namespace Toybox.Examples;

/// <summary>Ducks on the pond, lamps that come on, and a balloon on its way home.</summary>
sealed class EveningScene : SubScene
{
    protected override bool SharesLand => true;

    protected override void Build()
    {
        // Each light hangs .4 before its post: at z 3.6 for the post at 4, and at 4.6 for the one
        // at 5.
        Stage.Mood = DayMoods.Evening with { Lamps = [new(new(-6.4f, 3.6f, 3.6f), 8, new(1.1f, .72f, .34f)),
            new(new(7.6f, 3.6f, 4.6f), 8, new(1.1f, .72f, .34f))] };
        (Data.musicLoop, Data.ambientLoop) = (Sound.Clip("mus_evening_loop"), Sound.Clip("ambience_pond_evening_loop"));
        Add(Toy.Pond(9, 4), new(.4f, 0, .2f));
        Add(Toy.Water(8.6f, 3.7f), new(.4f, .16f, .2f));
        foreach (var (x, z, yaw, size) in new[] { (-1.6f, .4f, 100f, 1.1f), (1.4f, -.2f, 110, .7f), (2.6f, .9f, 95, .7f) })
        {
            // The depth grows with the size, -.242 for the big duck and -.154 for the small ones,
            // so each is sunk by the same share of its body.
            var duck = Add(Toy.Animal("duck"), new(x, -.22f * size, z), yaw, size).With<Friend>();
            (duck.move, duck.sound, duck.call, duck.callSound) = ("Shake", "duck_quack", "Shake", "duck_quack");
        }
        Add(Toy.Lily(), new(-2.9f, .19f, -.5f), 40);
        Add(Toy.Lily(Palette.Milk), new(3.9f, .19f, .2f), 140, .8f);
        Add(Toy.House(), new(-8.8f, 0, 8.6f), -12, .95f);
        Add(Toy.LampPost(), new(-6.4f, 0, 4));
        Add(Toy.LampPost(), new(7.6f, 0, 5));
        Add(Toy.Bench(), new(5.2f, 0, 6.4f), 190);
        Add(Toy.AutumnTree(), new(10.8f, 0, 8.2f), 0, 1.2f);
        Add(Toy.Poplar(), new(1.4f, 0, 10.6f));
        Add(Toy.Poplar(), new(-2, 0, 11.4f), 0, .85f);
        var cat = Add(Toy.Animal("cat"), new(8.6f, 0, -1.4f), -150).With<Friend>();
        (cat.move, cat.sound) = ("Shake", "cat_meow");

        // The outer object crosses the sky and takes the taps with its ball of radius 3; the
        // visible balloon hangs 3 lower inside it.
        var balloon = Add("Balloon", new(0, 7.4f, 17));
        var look = Add(Toy.HotAirBalloon(), new(0, -3, 0), 180, .8f, balloon.Transform);
        // If the model has no Seat, the balloon flies without its wizard.
        if (look.Find("Seat") is { } seat) Add(Toy.Person(Folk.Wizard), parent: seat.Transform).Get<Animator>()!.SetBool("IsIdle", true);
        balloon.With<BallCollider>().Radius = 3;
        balloon.With<ScreenCrosser2022>(it =>
        {
            (it.activeSceneCheckObject, it.visibiltyRenderer) = (Data, look.GetBelow<Renderer>(inactive: true));
            (it.baseChanceOfAppearance, it.appearanceCheckTime, it.timeToCrossScreen) = (1, 4, 22);
            (it.oneShotAudio, it.tapClips) = (balloon.With<SoundSource>(), [Sound.Clip("balloon_squeak")]);
            it.OnTap += it => it.Transform.PunchTurn(new(0, 0, 14), 1.2f, 4);
        });
    }
}
