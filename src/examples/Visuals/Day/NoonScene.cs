/*
 * Sets the light, the sounds and the toys of the place at noon, on land that is shared with its
 * neighbours. Child makes the picnic guests, and ClockTower models a clock whose hands are
 * separate objects, so that AnalogClock can turn them. The plane gets this scene's Data and
 * crosses by its own component.
 */
using Mobbi;
using Mobbi.Tottle;

namespace Toybox.Examples;

/// <summary>The green at noon: a clock that tells the real time, a picnic, and a plane that loops.</summary>
sealed class NoonScene : SubScene
{
    protected override bool SharesLand => true;

    protected override void Build()
    {
        Stage.Mood = DayMoods.Noon;
        (Data.musicLoop, Data.ambientLoop) = (Sound.Clip("mus_playground_loop"), Sound.Clip("ambience_park_loop"));
        Add(Toy.Carousel(), new(-6.8f, 0, 7.6f), -6);
        Add(Toy.AppleTree(), new(9.6f, 0, 8), 20, 1.1f);
        Add(Toy.Swings(), new(4.2f, 0, 7.4f), -12);
        ClockTower(new(-1.1f, 0, 5.6f));

        Child(Folk.Mei, new(-2.6f, 0, -.8f), 160);
        Child(Folk.Leo, new(3.4f, 0, -.2f), -165);
        Add(Toy.Animal("dog"), new(7.2f, 0, 1.4f), -130).With<Friend>().sound = "dog_bark";
        Add(Toy.BeachBall(.7f), new(.4f, 0, -2.4f), 30).With<Friend>().move = "Bounce";

        var plane = Add(SkyLife.Plane, new(0, 12.4f, 14), scale: .8f).Get<ScreenCrossingPlane>()!;
        (plane.transitionData, plane.chanceToAppear, plane.timeBetweenAppearances) = (Data, 1, 3);
    }

    /// <summary>
    /// Uses EarlyBird with another mood: instead of yawning, the child looks excited and says
    /// hello, first after 4 seconds and then every 9. The head and the face are needed by
    /// EarlyBird.
    /// </summary>
    void Child(Look look, Vector3 at, float yaw)
    {
        var child = Add(Toy.Person(look), at, yaw);
        child.WithHead<TottleHead>();
        child.WithFace<TottleHumanFace>();
        (child.With<EarlyBird>().mood, child.Get<EarlyBird>()!.sound) = (HumanExpression.Excited, "vo_character_hello");
    }

    void ClockTower(Vector3 at)
    {
        var post = Add(new Toy
        {
            Name = "Clock", Solids = [Solid.Capsule(1.3f, 5.4f, new(0, 2.7f, 0))], Model = Model.Of(b =>
            {
                b.Paint = Palette.Ocean;
                b.Turn(18, .08f, new(.75f, 0), new(.6f, .25f), new(.24f, .5f), new(.2f, 3.4f), new(0, 3.4f));
                // The pitch lays the turned disc on its side, so its height runs along z. The rim
                // ends at -.2 + .42 = .22, and the milk-coloured dial at .1 + .2 = .3, a little
                // proud of it.
                using (b.At(new Vector3(0, 4.2f, -.2f), pitch: 90)) b.Turn(36, .12f, new(0, 0), new(1.35f, 0), new(1.35f, .42f),
                    new(0, .42f));
                b.Paint = Palette.Milk;
                using (b.At(new Vector3(0, 4.2f, .1f), pitch: 90)) b.Turn(36, .05f, new(0, 0), new(1.12f, 0), new(1.12f, .2f), new(0, .2f));
                b.Paint = Palette.Poppy;
                for (int i = 0; i < 12; i++)
                {
                    // One dot for every 30 degrees, .92 from the centre and so inside the dial's
                    // radius of 1.12. Numbers 0, 3, 6 and 9 get the bigger ones.
                    var way = Angle.Way(i * 30) * .92f;
                    b.Ball(new(way.X, 4.2f + way.Y, .3f), new Vector3(i % 3 == 0 ? .1f : .06f), 3);
                }
            }),
        }, at, 180);
        // The hour hand is short and thick, the minute hand long and thin; at .82 it ends just
        // before the dots.
        var clock = post.With<Mobbi.Effects.AnalogClock>(clock => (clock.hourHand, clock.minuteHand) = (Hand(.5f, .17f), Hand(.82f, .12f)));
        post.With<Tickled>().Tapped += () =>
        {
            clock.SpinHands();
            Sound.Play("sfx_avet_decoy_clock_spin", post.Transform);
        };

        // The hand's origin is the centre of the dial, so turning the object turns it about the
        // hub, with a tail of .08 on the other side. At z .36 it clears the dots' centres at .3.
        Transform Hand(float length, float width)
        {
            var hand = post.Child("Hand", new(0, 4.2f, .36f));
            hand.With<ModelRenderer>().Model = Model.Of(b =>
            {
                b.Paint = Palette.Night;
                b.Tube(width / 2, 8, new(0, -.08f, 0), new(0, length, 0));
            });
            return hand.Transform;
        }
    }
}
