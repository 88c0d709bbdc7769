using static Toybox.AnimatorState;

namespace Toybox.Engine.Tests;

public sealed class JointlessAnimationTests
{
    public JointlessAnimationTests() => World.Start();

    [Fact]
    public void Animation_of_an_object_without_joints_is_added_to_its_movement()
    {
        var shrinkAndRise = Clip.Once("Shrinking", seconds: 1, static (pose, t) =>
        {
            pose.Scale(Joint.Body, 1 - t, 1 - t, 1 - t);
            pose.Move(Joint.Body, y: t);
        });
        var still = Clip.Loop("Rest", seconds: 1, static (_, _) => { });
        var layer = new AnimatorLayer("All", WhenTriggered("Shrink", shrinkAndRise), Else(still));
        var balloon = new SceneObject(name: "Balloon");
        balloon.Add<Animator>(animator => animator.Controller = new("Balloon", layer) { Triggers = ["Shrink"] }).SetTrigger("Shrink");
        const int FramesToMiddle = 31;
        const int FramesToEnd = 90;

        MoveRight(FramesToMiddle);
        Assert.InRange(balloon.Transform.Position.Y, .4f, .6f);

        MoveRight(FramesToEnd - FramesToMiddle);
        Assert.Equal(9, balloon.Transform.Position.X, .001f);
        Assert.Equal(0, balloon.Transform.Position.Y, .001f);
        Assert.Equal(Vector3.One, balloon.Transform.LocalScale);

        void MoveRight(int frames)
        {
            for (int i = 0; i < frames; i++)
            {
                balloon.Transform.Position += new Vector3(.1f, 0, 0);
                World.Step();
            }
        }
    }
}
