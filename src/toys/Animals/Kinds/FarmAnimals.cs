namespace Toybox.Toys.Animals.Kinds;

/// <summary>Body plans of all farm animals, by name.</summary>
static class FarmAnimals
{
    internal static readonly Dictionary<string, BodyPlan> All = new()
    {
        ["cow"] = Cow.Plan,
        ["calf"] = Cow.Calf,
        ["pig"] = Pig.Plan,
        ["piglet"] = Pig.Piglet,
        ["sheep"] = Sheep.Plan,
        ["lamb"] = Sheep.Lamb,
        ["goat"] = Goat.Plan,
        ["horse"] = Horse.Plan,
        ["foal"] = Horse.Foal,
        ["pony"] = Pony.Plan,
        ["donkey"] = Donkey.Plan,
        ["llama"] = Llama.Plan,
        ["grey pony"] = Pony.Grey,
        ["white pony"] = Pony.White,
        ["brown pony"] = Pony.Brown,
        ["hen"] = Hen.Plan,
        ["rooster"] = Rooster.Plan,
        ["chick"] = Hen.Chick,
        ["duck"] = Duck.Plan,
        ["duckling"] = Duck.Duckling,
        ["drake"] = Duck.Drake,
        ["goose"] = Goose.Plan,
        ["turkey"] = Turkey.Plan,
    };
}
