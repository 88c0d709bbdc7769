using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Body plans of all sea and polar animals, by name.</summary>
static class MarineAnimals
{
    internal static readonly Dictionary<string, BodyPlan> All = new()
    {
        ["polar bear"] = PolarBear.Plan,
        ["polar bear cub"] = PolarBear.Cub,
        ["reindeer"] = Reindeer.Plan,
        ["penguin"] = Penguin.Plan,
        ["penguin chick"] = Penguin.Chick,
        ["seal"] = Seal.Plan,
        ["walrus"] = Walrus.Plan,
        ["fish"] = new Fish { BodyColour = Palette.Carrot, BellyColour = Cream },
        ["clownfish"] = Clownfish.Plan,
        ["blue fish"] = BlueFish.Plan,
        ["pufferfish"] = Pufferfish.Plan,
        ["whale"] = Whale.Plan,
        ["whale calf"] = Whale.Calf,
        ["orca"] = Orca.Plan,
        ["narwhal"] = Narwhal.Plan,
        ["dolphin"] = Dolphin.Plan,
        ["shark"] = Shark.Plan,
        ["ray"] = Ray.Plan,
        ["octopus"] = Octopus.Plan,
        ["jellyfish"] = Jellyfish.Plan,
        ["crab"] = new CrabBody { BodyColour = Palette.Poppy, BellyColour = new(0xF0A080) },
        ["turtle"] = Turtle.Plan,
        ["seahorse"] = new SeaHorse { BodyColour = new(0xF2A83C), BellyColour = new(0xFBDD8A), FinColour = new(0xE8663C) },
        ["starfish"] = Starfish.Plan,
        ["seagull"] = Seagull.Plan,
        ["pelican"] = Pelican.Plan,
    };
}
