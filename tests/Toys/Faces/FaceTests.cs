using Mobbi;
using Mobbi.Tottle;
using Toybox.Toys.Faces;
using Toybox.Toys.People;

namespace Toybox.Toys.Tests;

public sealed class FaceTests
{
    readonly SceneObject leo;
    readonly RiggedModelRenderer body;

    public FaceTests()
    {
        World.Start();
        Scenes.Open(new EmptyScene());
        leo = Toy.Person(Characters.Leo).Instantiate();
        body = leo.Get<RiggedModelRenderer>()!;
    }

    [Theory]
    [InlineData(typeof(TottleHumanFace))]
    [InlineData(typeof(MobbiHumanFace))]
    public void Face_shows_an_expression_for_a_while(Type faceType)
    {
        var face = AddFace(faceType);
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
    [InlineData(typeof(TottleHumanFace))]
    [InlineData(typeof(MobbiHumanFace))]
    public void Face_shows_the_expression_of_an_animation_and_blinks(Type faceType)
    {
        var face = AddFace(faceType);
        leo.Get<Animator>()!.Play(Clip.Loop("Astonished", seconds: 1, static (pose, _) => pose.Face = Face.Surprised));
        World.Simulate(1);
        Assert.Equal((int)Face.Surprised, body.FaceIndex);
        Assert.False(body.AreEyesShut);

        face.BlinkEyes();

        Assert.True(body.AreEyesShut);
    }

    AbstractHumanFace AddFace(Type faceType) =>
        faceType == typeof(MobbiHumanFace) ? leo.AddFaceController<MobbiHumanFace>() : leo.AddFaceController<TottleHumanFace>();
}
