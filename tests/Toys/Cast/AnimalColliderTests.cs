using Toybox.Toys.Animals;

namespace Toybox.Toys.Tests;

public sealed class AnimalColliderTests
{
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
            Vector3[] vertices = [.. toy.GetVertices(skull)];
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
}
