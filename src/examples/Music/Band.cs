using Toybox.Toys.Sounds;

namespace Toybox.Examples;

/// <summary>
/// Example scene with a band of animals, each playing one part of a tune. Tapping an animal sends it to sleep or wakes it, and the parts
/// stay in sync.
/// </summary>
sealed class Band : SubScene
{
    static readonly string[] animals = ["fox", "bear", "rabbit", "pig", "cat"];

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Golden;
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Trees()));
        var box = Add(Toy.MusicBox(), new(0, 0, 3), scale: 2).Add<MusicBox>();
        foreach (var (i, part) in TuneCatalogue.LoadScore(MusicBox.Tune).Parts.Take(animals.Length).Index())
        {
            float x = 4.2f * i - 8.4f;
            var musician = Add(Toy.Animal(animals[i]), new(x, 0, -.05f * x * x), 180 - 3 * x, scale: 1.4f, name: animals[i])
                .Add<Musician>();
            musician.box = box;
            musician.part = part.Name;
        }
    }
}
