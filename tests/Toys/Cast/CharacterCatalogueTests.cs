using System.Reflection;
using Toybox.Toys.Animals;
using Toybox.Toys.People;

namespace Toybox.Toys.Tests;

public sealed class CharacterCatalogueTests
{
    [Fact]
    public void Characters_stand_on_the_ground_and_have_few_triangles()
    {
        World.Start();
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

            var bounds = Bounds.FromPoints(GetVertices(character.Toy));
            Assert.True(MathF.Abs(bounds.Min.Y) < .07f, $"{character.Name} stands at {bounds.Min.Y:0.00}");
            Assert.True(bounds.Max.Y is > .5f and < 5.2f, $"{character.Name} is {bounds.Max.Y:0.0} high");
        });
    }

    [Fact]
    public void Colliders_cover_the_heads_of_all_animals()
    {
        World.Start();
        List<RayHit> hits = [];
        Assert.All(AnimalCatalogue.Names, name =>
        {
            var toy = Toy.Animal(name);
            // The first part is the skull. The body of a shark has no such part, because the head belongs to the torso.
            var skull = toy.RiggedModel!.Parts.Where(static part => part.Joint == Joint.Head).Take(1);
            Vector3[] vertices = [.. GetVertices(toy, skull)];
            var centre = Bounds.FromPoints(vertices).Centre;
            // Ears and snouts may be outside the collider, so only points half-way to the surface are tested.
            Vector3[] points = [.. vertices.Select(position => Vector3.Lerp(centre, position, .5f))];
            var animal = toy.Instantiate();

            foreach (var direction in new[] { Vector3.UnitX, Vector3.UnitZ })
                Assert.All(points, point => Assert.True(IsHit(new(point - 9 * direction, direction))));
            animal.Destroy();

            bool IsHit(Ray ray)
            {
                Physics.RayCastAll(ray, hits);
                return hits.Exists(hit => hit.Object == animal);
            }
        });
    }

    [Theory]
    [InlineData("dog", "dog")]
    [InlineData("Puppies", "puppy")]
    [InlineData("baby dog", "puppy")]
    [InlineData("PugDogWhite", "white pug")]
    [InlineData("CatBlack", "black cat")]
    [InlineData("Polar Bears", "polar bear")]
    [InlineData("giraffe calf", "young giraffe")]
    [InlineData("WhaleCalf", "whale calf")]
    [InlineData("baby panda", "young panda")]
    [InlineData("ladybugs", "ladybird")]
    [InlineData("chickens", "hen")]
    [InlineData("T-Rex", "t-rex")]
    [InlineData("octopuses", "octopus")]
    [InlineData("brown rabbit", "rabbit")]
    public void Animals_are_found_by_synonyms_and_plurals(string synonym, string name)
    {
        Assert.Equal(name, AnimalNames.Resolve(synonym));
        Assert.Same(Toy.Animal(name), Toy.Animal(synonym));
    }

    [Fact]
    public void Unknown_animal_is_replaced_by_a_teddy_bear()
    {
        List<string> warnings = [];
        string name;
        Log.LineWritten += AddWarning;
        try
        {
            name = AnimalNames.Resolve("gruffle");
        }
        finally
        {
            Log.LineWritten -= AddWarning;
        }

        Assert.Equal("teddy", name);
        Assert.Contains("gruffle", Assert.Single(warnings));

        void AddWarning(Log.Line line) => warnings.Add(line.Text);
    }

    [Fact]
    public void List_contains_all_characters()
    {
        var properties = typeof(Characters).GetProperties(BindingFlags.Public | BindingFlags.Static)
            .Where(static property => property.PropertyType == typeof(Appearance));

        Assert.Equal(properties.Select(static property => property.Name).Order(),
            Characters.All.Select(static appearance => appearance.Name).Order());
        Assert.All(Characters.Children, appearance => Assert.True(appearance.Age.IsChild));
        Assert.All(Characters.GrownUps, appearance => Assert.False(appearance.Age.IsChild));
    }

    [Fact]
    public void Character_keeps_its_traits_in_the_clothes_of_another()
    {
        var singh = Characters.Singh.DressedAs(Characters.Firefighter);

        Assert.Equal(Characters.Singh.SkinColour, singh.SkinColour);
        Assert.Equal(Characters.Singh.Hair, singh.Hair);
        Assert.Equal(Characters.Singh.Beard, singh.Beard);
        Assert.Equal(Characters.Firefighter.Hat, singh.Hat);
        Assert.Equal(Characters.Firefighter.Garment, singh.Garment);
        Assert.Equal(Characters.Firefighter.ClothColour, singh.ClothColour);
    }

    [Fact]
    public void Random_characters_differ_but_are_the_same_for_the_same_seed()
    {
        string[] characters = PickRandomCharacters(seed: 7);

        Assert.Equal(characters, PickRandomCharacters(seed: 7));
        Assert.True(characters.Distinct().Count() > 6);

        static string[] PickRandomCharacters(int seed)
        {
            World.Start(seed);
            return [.. Enumerable.Range(0, 12)
                .Select(static _ => Characters.RandomPerson().Name + Characters.RandomDressedAs(Characters.Doctor).SkinColour)];
        }
    }

    /// <summary>Returns the world positions of all vertices of a model, or of some of its parts.</summary>
    static IEnumerable<Vector3> GetVertices(Toy toy, IEnumerable<RiggedPart>? parts = null)
    {
        var sceneObject = toy.Instantiate();
        var renderer = sceneObject.Get<RiggedModelRenderer>()!;
        foreach (var part in parts ?? toy.RiggedModel!.Parts)
        {
            var bone = toy.RiggedModel!.FindBone(part.Joint);
            var toWorld = Matrix4x4.CreateScale(bone.Scale * toy.RiggedModel.UnitSize) * renderer[part.Joint]!.LocalToWorld;
            foreach (var vertex in part.Model[DetailLevel.Near].Vertices) yield return Vector3.Transform(vertex.Position, toWorld);
        }
        sceneObject.Destroy();
    }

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
