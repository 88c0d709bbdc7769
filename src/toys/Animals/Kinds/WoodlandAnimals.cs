namespace Toybox.Toys.Animals.Kinds;

/// <summary>Body plans of all woodland animals, by name.</summary>
static class WoodlandAnimals
{
    internal static readonly Dictionary<string, BodyPlan> All = new()
    {
        ["fox"] = Fox.Plan,
        ["wolf"] = Wolf.Plan,
        ["deer"] = Deer.Plan,
        ["fawn"] = Deer.Fawn,
        ["moose"] = Moose.Plan,
        ["hedgehog"] = Hedgehog.Plan,
        ["badger"] = Badger.Plan,
        ["skunk"] = Skunk.Plan,
        ["raccoon"] = Raccoon.Plan,
        ["frog"] = Frog.Plan,
        ["bear"] = Bear.Plan,
        ["squirrel"] = Squirrel.Plan,
        ["beaver"] = Beaver.Plan,
        ["mole"] = Mole.Plan,
        ["owl"] = Owl.Plan,
        ["crow"] = Crow.Plan,
        ["robin"] = Robin.Plan,
        ["bat"] = Bat.Plan,
    };
}
