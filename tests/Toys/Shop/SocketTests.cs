namespace Toybox.Toys.Tests.Shop;

public sealed class SocketTests
{
    public static TheoryData<string> FactoryNames => [.. ToyFactories.Names];

    [Theory]
    [MemberData(nameof(FactoryNames))]
    public void Sockets_are_on_the_toy(string factory)
    {
        var toy = ToyFactories.Create(factory);
        var bounds = ToyFactories.GetBounds(toy);
        var tolerance = new Vector3(.6f, .9f, .6f);
        foreach (var marker in Build(toy).GetAllInChildren<SocketMarker>())
        {
            var position = marker.Transform.Position;
            bool isOnToy = Vector3.Clamp(position, bounds.Min - tolerance, bounds.Max + tolerance) == position;
            Assert.True(isOnToy, $"{marker.Name} is at {position}, but the bounds of the toy are {bounds}.");
        }
    }

    [Theory]
    [MemberData(nameof(FactoryNames))]
    public void Sockets_have_different_names(string factory)
    {
        var sockets = ToyFactories.Create(factory).Sockets;
        // Pegs share a name, but not their position.
        var keys = sockets.Select(static socket => socket.Kind == SocketKind.Peg ? socket.Position.ToString() : socket.Name);
        Assert.Equal(sockets.Count, keys.Distinct().Count());
    }

    [Fact]
    public void Solid_toys_have_colliders() => Assert.All(ToyFactories.Names.Select(ToyFactories.Create).Where(IsSolid),
        static toy => Assert.NotEmpty(Build(toy).GetAllInChildren<Collider>()));

    static bool IsSolid(Toy toy) => toy.CollisionShapes is not { Count: 0 } && toy.Role != RenderRole.Backdrop;

    static SceneObject Build(Toy toy)
    {
        World.Start();
        var sceneObject = new SceneObject(toy.Name);
        toy.Build(sceneObject);
        return sceneObject;
    }
}
