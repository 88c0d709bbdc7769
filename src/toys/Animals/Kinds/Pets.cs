namespace Toybox.Toys.Animals.Kinds;

/// <summary>Body plans of all pets, by name.</summary>
static class Pets
{
    internal static readonly Dictionary<string, BodyPlan> All = new()
    {
        ["dog"] = Dog.Plan,
        ["puppy"] = Dog.Puppy,
        ["pug"] = Pug.Plan,
        ["white pug"] = Pug.White,
        ["dalmatian"] = Dalmatian.Plan,
        ["assistance dog"] = AssistanceDog.Plan,
        ["cat"] = Cat.Plan,
        ["kitten"] = Cat.Kitten,
        ["black cat"] = Cat.Black,
        ["white cat"] = Cat.White,
        ["tabby"] = Tabby.Plan,
        ["rabbit"] = Rabbit.Plan,
        ["guinea pig"] = GuineaPig.Plan,
        ["hamster"] = Hamster.Plan,
        ["mouse"] = Mouse.Plan,
        ["tortoise"] = Tortoise.Plan,
        ["parrot"] = Parrot.Plan,
        ["budgie"] = Budgie.Plan,
    };
}
