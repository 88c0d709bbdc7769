namespace Toybox.Engine.Tests;

/// <summary>Tests for animator culling: a toy far off-screen rarely updates its pose.</summary>
public sealed class OffScreenAnimatorTests
{
    readonly Camera camera = new VisibilityScene().Camera;
    readonly RiggedModelRenderer toy;
    readonly Animator animator;

    public OffScreenAnimatorTests()
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Body, Joint.Root, default);
        model.AddPart(Joint.Body, Model.Create(mesh => mesh.AddSphere(default, radius: .5f)));
        toy = new SceneObject(name: "Toy").Add<RiggedModelRenderer>(toy => toy.CreateJoints(model));
        toy.Transform.Position = new(300, 0, 0);
        animator = toy.Add<Animator>();
    }

    [Fact]
    public void Off_screen_animator_reports_its_events_but_rarely_updates_its_pose()
    {
        int poseUpdates = 0;
        int clipEvents = 0;
        animator.EventReached += _ => clipEvents++;

        animator.Play(Clip.Loop("Rising", seconds: 1, (_, _) => poseUpdates++) with { Events = [(.5f, "Half")] });
        World.Simulate(3);

        Assert.Equal(3, clipEvents);
        Assert.InRange(poseUpdates, 2, 10);
    }

    [Fact]
    public void First_visible_pose_of_an_animator_is_up_to_date()
    {
        animator.Play(Clip.Loop("Rising", seconds: 1, static (pose, t) => pose.Move(Joint.Body, y: t)));
        World.Simulate(3);

        MoveCameraUntilVisible();

        Assert.Equal(animator.GetProgress() % 1, toy[Joint.Body]!.LocalPosition.Y, .001f);
    }

    void MoveCameraUntilVisible()
    {
        while (!toy.IsVisible)
        {
            World.Step();
            camera.Transform.Position += Vector3.UnitX;
        }
    }
}
