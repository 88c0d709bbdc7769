namespace Toybox.Toys.Animals.Kinds;

/// <summary>Body plans of all dinosaurs, by name.</summary>
static class Dinosaurs
{
    internal static readonly Dictionary<string, BodyPlan> All = new()
    {
        ["t-rex"] = TyrannosaurusRex.Plan,
        ["baby dinosaur"] = TyrannosaurusRex.Baby,
        ["triceratops"] = Triceratops.Plan,
        ["stegosaurus"] = Stegosaurus.Plan,
        ["longneck"] = Longneck.Plan,
        ["ankylosaurus"] = Ankylosaurus.Plan,
        ["pterosaur"] = Pterosaur.Plan,
    };
}
