namespace Toybox.Toys.Animals.Kinds;

/// <summary>Body plans of all insects, spiders, worms and snails, by name.</summary>
static class Bugs
{
    internal static readonly Dictionary<string, BodyPlan> All = new()
    {
        ["bee"] = Bee.Plan,
        ["ladybird"] = Ladybird.Plan,
        ["butterfly"] = Butterfly.Plan,
        ["dragonfly"] = Dragonfly.Plan,
        ["firefly"] = Firefly.Plan,
        ["ant"] = Ant.Plan,
        ["spider"] = Spider.Plan,
        ["caterpillar"] = Caterpillar.Plan,
        ["worm"] = Worm.Plan,
        ["snail"] = Snail.Plan,
    };
}
