/*
 * Sets up a school class on two steps, two pets and a bee that they watch. The bee is made first,
 * because each head is added to its Watchers as the pupils and pets are built. From then on
 * FollowedBee tells these heads when to look at it, while Grimacer answers taps on pupils and
 * Friend those on pets.
 */
using Mobbi;
using Mobbi.Tottle;

namespace Toybox.Examples;

/// <summary>
/// A class on its steps and a bee. The bee flies to the finger, and all heads follow it. A tap on somebody is answered with a face; each
/// has the next one ready.
/// </summary>
sealed class ClassPicture : Scene
{
    protected override void Build()
    {
        var eye = Add<Camera>(new(0, 6.4f, -17.4f), "Camera");
        (eye.IsMain, eye.Sharp, eye.Transform.LocalAngles) = (true, new(14, 34), new(6.5f, 0, 0));
        Add<Stage>().Mood = Moods.Day;
        this.Pave(6, -2, 3, static (_, _, share) => Backdrops.Grass(share));
        this.RaiseHills();
        this.HangSky(new(15.5f, 11.8f, 44), false, new Vector3(-14, 11.4f, 40));
        Add(Toy.School(), new(0, 0, 11.4f), 0, 1.25f);
        foreach (float x in new[] { -12.4f, 12.4f }) Add(Toy.AppleTree(), new(x, 0, 8.4f), x * 9, 1.2f);

        var bee = Add(Toy.Animal("bee"), new(4.4f, 5.6f, -1), 180, .7f, name: "Bee").With<FollowedBee>();
        Step(.8f, 3.6f);
        Step(2.3f, 5.6f);
        Look[] front = [Folk.Mei, Folk.Leo, Folk.Zuri, Folk.Ravi, Folk.Otto], back = [Folk.Amara, Folk.Layla, Folk.Singh, Folk.Noor];
        // Five pupils stand from -4.8 to 4.8 and four behind them from -3.6 to 3.6, so the back
        // row looks through the gaps. The back row's numbers go on from 5.
        for (int i = 0; i < front.Length; i++) Pupil(front[i], new(-4.8f + i * 2.4f, .8f, 3.4f), i, bee);
        for (int i = 0; i < back.Length; i++) Pupil(back[i], new(-3.6f + i * 2.4f, 2.3f, 5.4f), i + front.Length, bee);
        foreach (var (species, x, yaw) in new[] { ("rabbit", -7.4f, 150f), ("dog", 7.4f, 215) })
        {
            var pet = Add(Toy.AnimalFigure(species), new(x, 0, 1.6f), yaw, 1.3f);
            pet.WithHead<TottleHead>(head => bee.Watchers.Add(head));
            pet.With<TottleAnimalFace>(face => face.animator = pet.Get<Animator>());
            pet.With<TottleAnimalEars>();
            var friend = pet.With<Friend>();
            (friend.move, friend.sound) = ("Hop", species == "dog" ? "dog_bark" : "rabbit_squeak");
        }
    }

    /// <summary>
    /// The height given here is also the y at which Pupil is called for that row. Both steps are 2
    /// deep and 2 apart, so they meet at z 4.6.
    /// </summary>
    void Step(float high, float z) => Add(new Toy
    {
        Name = "Step", Solids = [], Model = Model.Of(b =>
        {
            b.Paint = Palette.Ocean.Mix(Palette.Sky, .35f);
            b.Block(new(12.6f, high, 2), .12f);
        }),
    }, new(0, 0, z));

    void Pupil(Look look, Vector3 at, int number, FollowedBee bee)
    {
        var pupil = Add(Toy.Person(look), at, 180);
        pupil.WithHead<TottleHead>(head => bee.Watchers.Add(head));
        pupil.WithFace<TottleHumanFace>();
        // Steps of three through the eleven faces of Grimacer give the nine pupils different first
        // ones: 0, 3, 6, 9, 1, 4, 7, 10 and 2.
        pupil.With<Grimacer>().next = number * 3;
    }
}
