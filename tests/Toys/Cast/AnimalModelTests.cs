using Toybox.Toys.Animals;
using Toybox.Toys.Animals.Kinds;

namespace Toybox.Toys.Tests;

public sealed class AnimalModelTests
{
    public AnimalModelTests() => World.Start();

    [Fact]
    public void A_sad_animal_differs_from_a_happy_one_only_in_its_face() => Assert.All(AnimalCatalogue.Names, static name =>
    {
        var happyParts = AnimalCatalogue.GetModel(name).Parts;
        var sadParts = AnimalCatalogue.GetSadModel(name).Parts;

        Assert.Equal(happyParts.Count, sadParts.Count);
        var changedParts = happyParts.Zip(sadParts).Where(static pair => GetMesh(pair.First) != GetMesh(pair.Second)).ToArray();
        Assert.True(changedParts.Length <= 1);
        Assert.All(changedParts, static pair => Assert.Equal(Joint.Head, pair.First.Joint));
    });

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

    // Body plans with different arrays do not share their meshes, even if the arrays have the same elements.
    static BodyPlan CopyWithOwnMeshes(BodyPlan plan) => plan with { Pattern = (PaintRegion[])plan.Pattern.Clone() };

    // The simplified meshes of a model with a printed face are its own. The most detailed ones are shared.
    static Mesh GetMesh(RiggedPart part) => part.Model[DetailLevel.Near];

    static Vertex[] GetVertices(RiggedPart part) => part.Model[DetailLevel.Far].Vertices;
}
