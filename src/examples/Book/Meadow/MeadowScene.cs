using Mobbi;

namespace Toybox.Examples;

/// <summary>A duck and her children on a pond, a toy boat that they follow, and a grandmother with bread.</summary>
sealed class MeadowScene : SubScene
{
    const float Water = .17f;

    static readonly Vector3 middle = new(.6f, Water, -.1f);
    static readonly Vector2 reach = new(6.4f, 1.9f);

    protected override void Build()
    {
        Data.musicLoop = Sound.Clip("mus_spring_loop");
        Data.ambientLoop = Sound.Clip("sfx_tsg_ambience_countryside_loop");
        var pond = AddController<PondController>();

        Add(new LandBackdrop(Pattern.Grass(), Skyline.Hills()));
        this.Paint("Shore", Model.Of(b => b.Pond(16, 6)), middle with { Y = 0 });
        var water = Add(Toy.Water(14.6f, 5.1f), middle);
        water.With<BoxCollider>(box => (box.Centre, box.Size) = (new(0, -.1f, 0), new(15, .1f, 5.2f)));
        water.With<SwipeSurface>();
        water.With<PondWater>().fish = Fish();

        pond.boat = Add(Toy.SailingBoat(), middle + new Vector3(4.4f, 0, .6f), -70, .62f, name: "Boat").With<Carried>();
        (pond.boat.middle, pond.boat.reach, pond.boat.lift) = (middle, reach, .25f);
        for (int i = 0; i < 4; i++)
        {
            var place = middle + new Vector3(-2.2f - 1.5f * i, 0, .5f - i % 2);
            var duck = Add(Toy.Animal("duck"), place, 80, i == 0 ? 1.5f : 1, name: $"Duck {i + 1}").With<Duck>();
            (duck.middle, duck.reach, duck.leader) = (middle, reach, i == 0 ? null : pond.ducks[i - 1].Transform);
            // The boat is longer than a duck.
            if (i == 0) duck.behind = 2.8f;
            pond.ducks.Add(duck);
        }

        Add(Toy.Bench(), new(-7.2f, 0, 5.4f), 165);
        pond.grandmother = Add(Toy.Person(Folk.Grandmother), new(-4.4f, 0, 4.7f), 165, name: "Grandmother").With<Friend>();
        pond.hosts = [pond.grandmother, pond.ducks[0], Dog()];
        Garden();
        this.HangSky(new(14, 15, 44), false, new(-14, 14.5f, 40), new(3, 16, 42));
    }

    Transform Fish()
    {
        var fish = Add(Toy.Animal("fish"), middle - new Vector3(0, 3, 0), scale: .8f);
        return fish.Transform;
    }

    Friend Dog()
    {
        var dog = Add(Toy.AnimalFigure("dog"), new(8.2f, 0, 4.4f), 200, 1.15f, name: "Dog").With<Friend>();
        (dog.move, dog.sound, dog.call, dog.callSound) = ("Celebrate", "dog_bark", "Wave", "dog_bark");
        return dog;
    }

    void Garden()
    {
        Add(Toy.AppleTree(), new(-11.2f, 0, 7.6f), 10);
        Add(Toy.TreeHouse(), new(3.2f, 0, 10.5f), -8);
        Add(Toy.CherryTree(), new(11.2f, 0, 8), 40);
        foreach (var (toy, x, z) in new[]
        {
            (Toy.Lily(), 2.2f, 1.6f), (Toy.Lily(Palette.Milk), 6, -1.2f), (Toy.Lily(), -1.9f, -1.7f),
        })
            Add(toy, new(x, .2f, z), x * 60, .85f);
        foreach (var (toy, x, z) in new[]
        {
            (Toy.Tulip(), -9.4f, 1.8f), (Toy.Tulip(Palette.Honey), -10.2f, 1.2f), (Toy.Flower(), 10, 1.4f),
            (Toy.Flower(Palette.Milk), 10.9f, 2.2f),
            (Toy.Grass(), 9.4f, 2.4f), (Toy.Grass(), -8.6f, 2.7f), (Toy.Sunflower(), -13, 4.6f), (Toy.Sunflower(2.5f), -12.2f, 5.4f),
        })
            Add(toy, new(x, 0, z), x * 40);
    }
}
