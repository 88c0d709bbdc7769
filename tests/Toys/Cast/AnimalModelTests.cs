using Toybox.Toys.Animals;
using Toybox.Toys.Animals.Kinds;

namespace Toybox.Toys.Tests;

public sealed class AnimalModelTests
{
    public AnimalModelTests() => World.Start();

    [Theory]
    [InlineData("dog")]
    [InlineData("penguin")]
    [InlineData("duck")]
    [InlineData("bee")]
    [InlineData("octopus")]
    public void A_sad_animal_differs_from_a_happy_one_only_in_its_face(string name)
    {
        var changedPart = Assert.Single(FindPartsThatChangeWithSadness(name));
        Assert.Equal(Joint.Head, changedPart.Joint);
    }

    [Theory]
    [InlineData("fish")]
    [InlineData("shark")]
    [InlineData("crab")]
    [InlineData("robot")]
    [InlineData("ghost")]
    public void An_animal_without_a_modelled_face_always_looks_the_same(string name) =>
        Assert.Empty(FindPartsThatChangeWithSadness(name));

    [Fact]
    public void An_adult_animal_has_the_same_meshes_whether_or_not_a_young_one_was_built_before()
    {
        BodyPlan[] plans = [Snake.Plan, Octopus.Plan, Cow.Plan, Bear.Plan, Duck.Plan, Bee.Plan, Whale.Plan];
        Assert.All(plans, static plan =>
        {
            var onlyAdult = CopyWithOwnMeshes(plan).Build();

            var family = CopyWithOwnMeshes(plan);
            (family with { Proportions = BodyProportions.Young }).Build();
            var adultAfterYoung = family.Build();

            Assert.Equal(onlyAdult.Parts.Select(GetVertices), adultAfterYoung.Parts.Select(GetVertices));
        });
    }

    // Copies a body plan with a new array, so that the copy does not share cached meshes with the original.
    static BodyPlan CopyWithOwnMeshes(BodyPlan plan) => plan with { Pattern = (PaintRegion[])plan.Pattern.Clone() };

    static IEnumerable<RiggedPart> FindPartsThatChangeWithSadness(string name)
    {
        var happyParts = AnimalCatalogue.GetModel(name).Parts;
        var sadParts = AnimalCatalogue.GetSadModel(name).Parts;
        Assert.Equal(happyParts.Count, sadParts.Count);
        return happyParts.Where((part, i) => GetMesh(part) != GetMesh(sadParts[i]));
    }

    // Returns the most detailed mesh. Models with a printed face share this mesh, but not the simplified ones.
    static Mesh GetMesh(RiggedPart part) => part.Model[DetailLevel.Near];

    static Vertex[] GetVertices(RiggedPart part) => part.Model[DetailLevel.Far].Vertices;
}
