using System.Reflection;
using Toybox.Toys.Animals;
using Toybox.Toys.People;

namespace Toybox.Toys.Tests;

public sealed class CastTests
{
    [Fact]
    public void Everybody_stands_on_the_ground_and_is_light_enough_for_a_crowd()
    {
        World.Start();
        (string Name, Toy Toy)[] all =
        [
            .. Characters.All.Select(appearance => (appearance.Name, Toy.Person(appearance))),
            .. Characters.All.Select(appearance => ("round " + appearance.Name, Toy.RoundPerson(appearance))),
            .. AnimalCatalogue.Names.Select(name => (name, Toy.Animal(name))),
        ];
        Parallel.ForEach(all, who => who.Toy.RiggedModel!.CountTriangles(DetailLevel.Far));

        Assert.All(all, who =>
        {
            var model = who.Toy.RiggedModel!;
            Assert.InRange(model.CountTriangles(DetailLevel.Near), 1000, 11_500);
            Assert.InRange(model.CountTriangles(DetailLevel.Middle), 300, 1500);
            Assert.InRange(model.CountTriangles(DetailLevel.Far), 80, 400);

            var bounds = Bounds.FromPoints(VerticesOf(who.Toy));
            Assert.True(MathF.Abs(bounds.Min.Y) < .07f, $"{who.Name} stands at {bounds.Min.Y:0.00}");
            Assert.True(bounds.Max.Y is > .5f and < 5.2f, $"{who.Name} is {bounds.Max.Y:0.0} high");
        });
    }

    [Fact]
    public void The_head_of_every_animal_can_be_touched_from_the_front_and_from_the_side()
    {
        World.Start();
        List<RayHit> hits = [];
        Assert.All(AnimalCatalogue.Names, name =>
        {
            var toy = Toy.Animal(name);
            // The first part of the head is the skull. Its corners and the snout may protrude from the collider, so the rays aim half-way
            // between the centre and each vertex.
            Vector3[] skull = [.. VerticesOf(toy, toy.RiggedModel!.Parts.Where(static part => part.Joint == Joint.Head).Take(1))];
            var centre = Bounds.FromPoints(skull).Centre;
            var animal = toy.Instantiate();
            foreach (var direction in new[] { Vector3.UnitX, Vector3.UnitZ })
                Assert.DoesNotContain(skull, position => !Meets(new(Vector3.Lerp(centre, position, .5f) - 9 * direction, direction)));
            animal.Destroy();

            bool Meets(Ray ray)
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
    public void Animals_are_found_by_what_people_call_them(string called, string name)
    {
        Assert.Equal(name, AnimalCatalogue.FindName(called));
        Assert.Same(Toy.Animal(name), Toy.Animal(called));
    }

    [Fact]
    public void Who_is_unknown_is_played_by_a_teddy()
    {
        List<string> warnings = [];
        void Note(Log.Line line) => warnings.Add(line.Text);
        Log.LineWritten += Note;
        try { Assert.Equal("teddy", AnimalCatalogue.FindName("gruffle")); }
        finally { Log.LineWritten -= Note; }
        Assert.Contains("gruffle", Assert.Single(warnings));
    }

    [Fact]
    public void Everybody_who_has_a_name_is_on_the_list()
    {
        var named = typeof(Characters).GetProperties(BindingFlags.Public | BindingFlags.Static).Where(property =>
            property.PropertyType == typeof(Appearance));
        Assert.Equal(named.Select(property => property.Name).Order(), Characters.All.Select(appearance => appearance.Name).Order());
        Assert.All(Characters.Children, appearance => Assert.True(appearance.Age.IsChild));
        Assert.All(Characters.GrownUps, appearance => Assert.False(appearance.Age.IsChild));
    }

    [Fact]
    public void Anybody_can_take_up_any_trade()
    {
        var singh = Characters.Singh.DressedAs(Characters.Firefighter);
        Assert.Equal(Characters.Singh.SkinColour, singh.SkinColour);
        Assert.Equal(Characters.Singh.Hair, singh.Hair);
        Assert.Equal(Characters.Singh.Beard, singh.Beard);
        Assert.Equal(Characters.Firefighter.Hat, singh.Hat);
        Assert.Equal(Characters.Firefighter.Garment, singh.Garment);
        Assert.Equal(Characters.Firefighter.ClothColour, singh.ClothColour);

        // Random characters are deterministic for a given seed.
        string Calls()
        {
            World.Start(7);
            return string.Join(' ',
                Enumerable.Range(0,
                12).Select(_ => Characters.RandomPerson().Name + Characters.RandomDressedAs(Characters.Doctor).SkinColour));
        }
        Assert.Equal(Calls(), Calls());
        Assert.True(Calls().Split(' ').Distinct().Count() > 6);
    }

    static IEnumerable<Vector3> VerticesOf(Toy toy, IEnumerable<RiggedPart>? parts = null)
    {
        var sceneObject = toy.Instantiate();
        var body = sceneObject.Get<RiggedModelRenderer>()!;
        foreach (var part in parts ?? toy.RiggedModel!.Parts)
        {
            var bone = toy.RiggedModel!.FindBone(part.Joint);
            var place = Matrix4x4.CreateScale(bone.Scale * toy.RiggedModel.UnitSize) * body[part.Joint]!.LocalToWorld;
            foreach (var vertex in part.Model[DetailLevel.Near].Vertices) yield return Vector3.Transform(vertex.Position, place);
        }
        sceneObject.Destroy();
    }

    [Fact]
    public void An_animal_in_play_stays_as_it_is_when_another_of_its_kind_is_built()
    {
        foreach (string name in AnimalCatalogue.Names)
        {
            using var parts = ((IEnumerable<RiggedPart>)Toy.Animal(name).RiggedModel!.Parts).GetEnumerator();
            parts.MoveNext();
            Toy.AnimalFigure(name);
            Assert.True(parts.MoveNext());
        }
    }
}
