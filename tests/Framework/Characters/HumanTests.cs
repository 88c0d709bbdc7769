/*
 * Puts humans through drags, drops, turns and rides, and checks their position, yaw, animator
 * values and face material. xUnit creates a new instance for each test, so the play field opens a
 * fresh FlatTestScene before each one. A test sets up its characters, acts on them and lets game
 * time pass with play.Wait; a check without a wait before it demands an immediate effect.
 * AddPonyWithRider and AddChildWithFace build the larger setups, and Child counts taps.
 */
using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class HumanTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    [Fact]
    public void Human_that_is_dropped_on_a_saddle_rides_until_it_is_detached()
    {
        var (pony, saddle, rider) = AddPonyWithRider();
        Assert.Same(rider, pony.MountedHuman);
        // The rider is dropped at about (0.1, 1.5, 0), so exactly (0, 1, 0) shows that it snapped
        // to the saddle.
        Assert.Equal(new(0, 1, 0), rider.Transform.Position);

        rider.DetachFromBaseSnapPeg(saddle, shouldDragDetach: false);
        Assert.Null(pony.MountedHuman);
        Assert.Null(rider.Transform.Parent);
    }

    [Fact]
    public void Rider_knows_the_speed_of_the_animal_until_it_is_detached()
    {
        var (pony, saddle, rider) = AddPonyWithRider();

        // No frame runs between the assignment and the check, so the speed has to reach the
        // rider's animator at once. The same goes for the reset to 0 on detaching.
        pony.CurrentWalkSpeed = 1.5f;
        Assert.Equal(1.5f, rider.animator!.GetFloat("rodeoSpeed"));

        rider.DetachFromBaseSnapPeg(saddle, shouldDragDetach: false);
        Assert.Equal(0, rider.animator.GetFloat("rodeoSpeed"));
    }

    [Fact]
    public void Rider_looks_around_only_while_the_animal_stands_still()
    {
        var (pony, _, rider) = AddPonyWithRider();
        pony.CurrentWalkSpeed = 1.5f;
        play.Wait(.1f);
        Assert.False(rider.CanLookAround());

        pony.CurrentWalkSpeed = 0;
        // The pony is moved directly, with its walk speed at 0. The rider sat at x = 0 and must be
        // carried along to -2.
        pony.Transform.Position += new Vector3(-2, 0, 0);
        play.Wait(.3f);
        Assert.True(rider.CanLookAround());
        Assert.Equal(-2, rider.Transform.Position.X);
    }

    // The camera is straight in front of the human, at a yaw of 180 degrees.
    [Theory]
    [InlineData(90, 135, 0)]
    [InlineData(0, 135, 0)]
    [InlineData(170, 170, 1)]
    public void Human_turns_to_within_45_degrees_of_a_target(float startYaw, int expectedYaw, int turnsCompletedAtOnce)
    {
        var child = TestCharacters.Add<Child>("Child");
        child.Transform.EulerAngles = new(0, startYaw, 0);
        int completedTurns = 0;

        // From yaw 170 the camera is only 10 degrees off, so TurnTo calls back before it returns.
        // From 90 and 0 the human first has to turn to 180 - 45 = 135.
        child.TurnTo(Camera.Main!.Transform, () => completedTurns++);
        Assert.Equal(turnsCompletedAtOnce, completedTurns);

        play.Wait(.7f);
        Assert.Equal(1, completedTurns);
        Assert.Equal(expectedYaw, child.YawOf().Rounded());
    }

    [Fact]
    public void Turn_that_is_interrupted_by_a_drag_is_never_completed()
    {
        var child = TestCharacters.Add<Child>("Child");
        child.Transform.EulerAngles = new(0, 135, 0);
        var tree = new SceneObject(name: "Tree").Transform;
        tree.Position = new(0, 0, 9);
        int completedTurns = 0;

        child.TurnTo(tree, () => completedTurns++);
        // The drag has to begin in mid-turn. The second after it is longer than the .7 seconds in
        // which the theory above expects turns to end, so a late callback would still be counted.
        play.Wait(.35f);
        child.IsDragged = true;
        play.Wait(1);

        Assert.Equal(0, completedTurns);
    }

    [Fact]
    public void Human_keeps_its_heading_when_it_is_put_down_and_soon_turns_to_the_camera()
    {
        var child = TestCharacters.Add<Child>("Child", x: -2);
        child.Transform.EulerAngles = new(0, 30, 0);

        play.Drag("Child", new Vector3(1, .5f, 0), holdSeconds: .3f).Wait(.1f);
        Assert.Equal(90, child.YawOf().Rounded());
        Assert.Equal(0, child.taps);

        play.Wait(2);
        // The camera is at yaw 180 for a human at x = 0. Seen from x = 1 it lies somewhat beyond
        // that, towards -X, which is yaw 270.
        Assert.InRange(child.YawOf(), 180, 270);
    }

    [Fact]
    public void Short_drag_counts_as_a_tap()
    {
        var child = TestCharacters.Add<Child>("Child");
        play.Wait(.1f);

        // Touch runs before the argument of MoveTo is evaluated, so the finger is already down
        // when Fingers[0] is read.
        play.Touch("Child").MoveTo(Pointers.Fingers[0].Position + new Vector2(30, 0), seconds: .05f).Lift().Wait(.1f);

        Assert.Equal(1, child.taps);
    }

    [Fact]
    public void Human_that_is_dropped_from_a_height_lands_and_turns_to_the_camera()
    {
        var child = TestCharacters.Add<Child>("Child");
        child.Transform.EulerAngles = new(0, 90, 0);

        play.Drag("Child", new Vector3(0, 3, 0)).Wait(2.5f);

        Assert.Equal(0f, child.Transform.Position.Y);
        Assert.True(child.YawOf() > 130);
    }

    [Fact]
    public void Face_shows_the_expression_of_the_tracker_once_the_tracker_is_at_rest()
    {
        var child = AddChildWithFace();

        child.faceExpressionTracker!.LocalPosition = HumanExpression.Laughing;
        play.Wait(2 * Time.FrameSeconds);
        var laughing = child.faceRenderer!.Material.Properties.GetVector(Surface.DecalOffset);
        Assert.Equal(0, laughing.X);
        Assert.Equal(.375f, laughing.Y);

        child.faceExpressionTracker.LocalPosition = HumanExpression.Laughing + new Vector3(.001f, 0, 0);
        play.Wait(.1f);
        Assert.Equal(laughing, child.faceRenderer.Material.Properties.GetVector(Surface.DecalOffset));
    }

    [Fact]
    public void Eyes_are_shut_during_a_blink()
    {
        var child = AddChildWithFace();
        var materialProperties = child.faceRenderer!.Material.Properties;

        child.BlinkEyes();
        Assert.Same(child.eyesClosedTexture, materialProperties.GetTexture(Surface.Decal));

        play.Wait(.2f);
        Assert.Same(child.eyesOpenTexture, materialProperties.GetTexture(Surface.Decal));
    }

    static Child AddChildWithFace() => TestCharacters.Add<Child>("Child", configure: static child =>
    {
        child.faceRenderer = child.Object.AddChild("Face").Add<ModelRenderer>();
        child.faceExpressionTracker = child.Object.AddChild("Mark").Transform;
        // Both textures have the same pixels. Assert.Same tells them apart by reference, so they
        // must stay two instances.
        child.eyesOpenTexture = Texture.FromPixels(width: 1, height: 1, new byte[4]);
        child.eyesClosedTexture = Texture.FromPixels(width: 1, height: 1, new byte[4]);
    });

    (Animal Pony, BaseSnapPeg Saddle, Human Rider) AddPonyWithRider()
    {
        var pony = TestCharacters.Add<Animal>("Pony");
        var saddle = pony.Object.AddChild("Saddle", new(0, 1, 0)).Add<BaseSnapPeg>(peg => peg.IsMountPegForHuman = true);
        var rider = TestCharacters.Add<Human>("Rider", x: 4, configure: human => human.AddSnapPegs([saddle]));
        play.Drag("Rider", saddle.Transform.Position + new Vector3(.1f, .5f, 0), holdSeconds: .5f).Wait(.1f);
        return (pony, saddle, rider);
    }

    sealed class Child : Human
    {
        public int taps;

        /// <summary>
        /// Does not call the base method, so OnTap has no effect on a Child but the count.
        /// </summary>
        public override void OnTap(PointerEvent eventData) => taps++;
    }
}
