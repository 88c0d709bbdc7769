using Toybox.Toys.Animals;
using Toybox.Toys.People;

namespace Toybox.Toys.Tests;

public sealed class CharacterModelTests
{
    public CharacterModelTests() => World.Start();

    [Fact]
    public void Characters_stand_on_the_ground_and_have_few_triangles()
    {
        (string Name, Toy Toy)[] characters =
        [
            .. Characters.All.Select(static appearance => (appearance.Name, Toy.Person(appearance))),
            .. Characters.All.Select(static appearance => ("round " + appearance.Name, Toy.RoundPerson(appearance))),
            .. AnimalCatalogue.Names.Select(static name => (name, Toy.Animal(name))),
        ];
        // Creates all models in parallel, to save time.
        Parallel.ForEach(characters, static character => character.Toy.RiggedModel!.CountTriangles(DetailLevel.Far));

        Assert.All(characters, character =>
        {
            var model = character.Toy.RiggedModel!;
            Assert.InRange(model.CountTriangles(DetailLevel.Near), 1000, 11_500);
            Assert.InRange(model.CountTriangles(DetailLevel.Middle), 300, 1500);
            Assert.InRange(model.CountTriangles(DetailLevel.Far), 80, 400);

            var bounds = Bounds.FromPoints(character.Toy.GetVertices());
            Assert.True(MathF.Abs(bounds.Min.Y) < .07f, $"{character.Name} stands at {bounds.Min.Y:0.00}");
            Assert.True(bounds.Max.Y is > .5f and < 5.2f, $"{character.Name} is {bounds.Max.Y:0.0} high");
        });
    }

    [Fact]
    public void Bounds_of_people_end_at_the_top_of_their_hair_or_hat() => Assert.All(Characters.All, static appearance =>
    {
        var person = Toy.Person(appearance);
        float top = person.GetVertices().Max(static vertex => vertex.Y);
        Assert.True(person.Bounds.Max.Y - top is > -.03f and < .12f, $"{appearance.Name} is {top}, not {person.Bounds.Max.Y} high");
    });

    [Fact]
    public void Creating_an_animal_figure_does_not_change_the_model_of_the_animal()
    {
        foreach (string name in AnimalCatalogue.Names)
        {
            // Continuing the enumeration would throw if the list had changed.
            using var parts = ((IEnumerable<RiggedPart>)Toy.Animal(name).RiggedModel!.Parts).GetEnumerator();
            parts.MoveNext();
            Toy.AnimalFigure(name);
            Assert.True(parts.MoveNext());
        }
    }
}
