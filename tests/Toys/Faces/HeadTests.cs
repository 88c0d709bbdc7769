using Mobbi.Tottle;
using Toybox.Toys.Faces;
using Toybox.Toys.People;

namespace Toybox.Toys.Tests;

public sealed class HeadTests
{
    [Fact]
    public void Head_looks_at_an_object_while_animations_continue()
    {
        World.Start();
        Scenes.Open(new EmptyScene());
        var leo = Toy.Person(Characters.Leo).Instantiate();
        var body = leo.Get<RiggedModelRenderer>()!;
        World.Simulate(.1f);
        var position = body[Joint.Head]!.Position;

        var head = leo.AddHeadController<TottleHead>();

        Assert.Equal(position, body[Joint.Head]!.Position, (a, b) => Vector3.Distance(a, b) < .01f);

        var ball = new SceneObject(name: "Ball").Transform;
        ball.Position = new(4, head.HeadTransform.Position.Y, 4);
        head.ObjectOfInterest = ball;
        World.Simulate(2);

        Assert.Equal(45, Angle.Between(body[Joint.Head]!.Forward, leo.Transform.Forward), 8f);
        Assert.Equal(position, body[Joint.Head]!.Position, (a, b) => Vector3.Distance(a, b) < .1f);
        Assert.Equal(head.HeadTransform, leo.GetOrAddHeadPivot());
        Assert.True(head.CanEat);
    }
}
