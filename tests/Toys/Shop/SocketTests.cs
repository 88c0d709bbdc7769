namespace Toybox.Toys.Tests.Shop;

public sealed class SocketTests
{
    public static TheoryData<string> FactoryNames => [.. ToyFactories.Names];

    [Theory]
    [MemberData(nameof(FactoryNames))]
    public void Sockets_are_on_the_toy_and_have_different_names(string factory)
    {
        var toy = ToyFactories.Create(factory);
        World.Start();
        var sceneObject = new SceneObject(toy.Name);
        toy.Build(sceneObject);
        var bounds = ToyFactories.GetBounds(toy);
        var tolerance = new Vector3(.6f, .9f, .6f);
        foreach (var marker in sceneObject.GetAllInChildren<SocketMarker>())
        {
            var position = marker.Transform.Position;
            bool isOnToy = Vector3.Clamp(position, bounds.Min - tolerance, bounds.Max + tolerance) == position;
            Assert.True(isOnToy, $"{marker.Name} is at {position}, but the bounds of the toy are {bounds}.");
        }
        // Pegs share a name, but not their position.
        var keys = toy.Sockets.Select(static socket => socket.Kind == SocketKind.Peg ? socket.Position.ToString() : socket.Name);
        Assert.Equal(toy.Sockets.Count, keys.Distinct().Count());

        bool needsCollider = toy.CollisionShapes is not { Count: 0 } && toy.Role != RenderRole.Backdrop;
        if (needsCollider) Assert.NotEmpty(sceneObject.GetAllInChildren<Collider>());
    }
}
