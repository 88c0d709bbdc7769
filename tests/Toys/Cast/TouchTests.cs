using Toybox.Toys.Motion;

namespace Toybox.Toys.Tests;

public sealed class TouchTests
{
    sealed class Meadow : Scene
    {
        protected override void Build()
        {
            Add<Camera>(new(0, 2.5f, -14), "Camera").IsMain = true;
            Add(Toy.Animal("cow"), yaw: 225).Answers();
            Add(Toy.Person(People.Folk.Leo), new(-1.7f, 0, 1), yaw: 180, scale: .8f).Answers();
        }
    }

    [Fact]
    public void A_finger_on_a_face_beside_the_head_of_a_cow_means_that_child()
    {
        var play = Play.Open<Meadow>();
        play.Press(Camera.Main!.ToScreen(play.Find("Leo").The(Joint.Head).PointToWorld(new(0, .5f, 0))).AsVector2());
        Assert.Equal("Leo", Pointers.Fingers.Single().Pressed?.Name);
    }
}
