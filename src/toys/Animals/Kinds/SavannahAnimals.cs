namespace Toybox.Toys.Animals.Kinds;

/// <summary>Body plans of all animals from the savannah, the jungle and other hot regions, by name.</summary>
static class SavannahAnimals
{
    internal static readonly Dictionary<string, BodyPlan> All = new()
    {
        ["lion"] = Lion.Plan,
        ["lioness"] = Lion.Lioness,
        ["lion cub"] = Lion.Cub,
        ["tiger"] = Tiger.Plan,
        ["jaguar"] = Jaguar.Plan,
        ["elephant"] = Elephant.Plan,
        ["baby elephant"] = Elephant.Calf,
        ["mammoth"] = Mammoth.Plan,
        ["rhino"] = Rhino.Plan,
        ["hippo"] = Hippo.Plan,
        ["giraffe"] = Giraffe.Plan,
        ["zebra"] = Zebra.Plan,
        ["camel"] = Camel.Plan,
        ["monkey"] = Monkey.Plan,
        ["gorilla"] = Gorilla.Plan,
        ["sloth"] = Sloth.Plan,
        ["meerkat"] = Meerkat.Plan,
        ["panda"] = Panda.Plan,
        ["koala"] = Koala.Plan,
        ["kangaroo"] = Kangaroo.Plan,
        ["toucan"] = Toucan.Plan,
        ["flamingo"] = Flamingo.Plan,
        ["ostrich"] = Ostrich.Plan,
        ["crocodile"] = Crocodile.Plan,
        ["snake"] = Snake.Plan,
        ["chameleon"] = Chameleon.Plan,
    };
}
