using Mobbi;
using Mobbi.Tottle;
using Toybox.Toys.Faces;
using Toybox.Toys.People;

namespace Toybox.Toys.Tests;

public sealed class HeadAndFaceTests
{
    sealed class Room : Scene
    {
        protected override void Build() => Add(Toy.Person(Characters.Leo), name: "Leo");
    }

    readonly SceneObject leo;
    readonly RiggedModelRenderer body;

    public HeadAndFaceTests()
    {
        World.Start();
        leo = Scenes.Open(new Room()).Find("Leo")!;
        body = leo.Get<RiggedModelRenderer>()!;
    }

    [Fact]
    public void Head_looks_at_an_object_while_animations_continue()
    {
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

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Face_shows_an_expression_for_a_while(bool isRound)
    {
        var face = AddFace(isRound);
        int defaultFace = body.RiggedModel.FaceIndex;
        World.Simulate(.1f);
        Assert.Equal(defaultFace, body.FaceIndex);

        face.PushExpression(HumanExpression.Sick, duration: .5f, overwriteAllPrevious: true);
        World.Simulate(.2f);
        Assert.Equal((int)Face.Sick, body.FaceIndex);

        World.Simulate(.5f);
        Assert.Equal(defaultFace, body.FaceIndex);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Face_shows_the_expression_of_an_animation_and_blinks(bool isRound)
    {
        var face = AddFace(isRound);
        leo.Get<Animator>()!.Play(Clip.Loop("Astonished", seconds: 1, static (pose, _) => pose.Face = Face.Surprised));
        World.Simulate(1);
        Assert.Equal((int)Face.Surprised, body.FaceIndex);
        Assert.False(body.AreEyesShut);

        face.BlinkEyes();

        Assert.True(body.AreEyesShut);
    }

    AbstractHumanFace AddFace(bool isRound) =>
        isRound ? leo.AddFaceController<MobbiHumanFace>() : leo.AddFaceController<TottleHumanFace>();
}
