namespace Toybox.Toys.Animals.Kinds;

/// <summary>Body plans of all fictional creatures, such as dragons, robots and aliens, by name.</summary>
static class StoryAnimals
{
    internal static readonly Dictionary<string, BodyPlan> All = new()
    {
        ["dragon"] = Dragon.Plan,
        ["unicorn"] = Unicorn.Plan,
        ["teddy"] = Teddy.Plan,
        ["yeti"] = Yeti.Plan,
        ["ghost"] = Ghost.Plan,
        ["snowman"] = Snowman.Plan,
        ["robot"] = Robots.Bolt,
        ["rolling robot"] = Robots.Wheeler,
        ["tall robot"] = Robots.Tall,
        ["little robot"] = Robots.Tiny,
        ["alien"] = Alien.Plan,
        ["one-eyed alien"] = OneEyedAlien.Plan,
        ["blob alien"] = BlobAlien.Plan,
        ["red alien"] = Alien.Red,
        ["pale alien"] = Alien.Pale,
    };
}
