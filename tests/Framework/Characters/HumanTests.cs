using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class HumanTests
{
    sealed class Child : Human
    {
        public int taps;

        public override void OnTap(PointerEvent eventData) => taps++;
    }

    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    [Fact]
    public void A_rider_feels_how_fast_the_animal_goes_and_looks_around_when_it_does()
    {
        var pony = Farm.Add<Animal>("Pony");
        var saddle = pony.Object.AddChild("Saddle", new(0, 1, 0)).Add<BaseSnapPeg>(peg => peg.IsMountPegForHuman = true);
        var rider = Farm.Add<Human>("Rider", x: 4, configure: human => human.AddSnapPegs([saddle]));
        play.Drag("Rider", saddle.Transform.Position + new Vector3(.1f, .5f, 0), holdFor: .5f).Wait(.1f);
        Assert.Same(rider, pony.MountedHuman);
        Assert.Equal(new(0, 1, 0), rider.Transform.Position);

        pony.CurrentWalkSpeed = 1.5f;
        Assert.Equal(1.5f, rider.animator!.GetFloat("rodeoSpeed"));
        play.Wait(.1f);
        Assert.False(rider.CanLookAround());
        pony.CurrentWalkSpeed = 0;
        pony.Transform.Position += new Vector3(-2, 0, 0);
        play.Wait(.3f);
        Assert.True(rider.CanLookAround());
        Assert.Equal(-2, rider.Transform.Position.X);

        rider.DetachFromBaseSnapPeg(saddle, false);
        Assert.Null(pony.MountedHuman);
        Assert.Null(rider.Transform.Parent);
        Assert.Equal(0, rider.animator.GetFloat("rodeoSpeed"));
    }

    // The viewer is straight ahead of the middle: the face turns halfway to the side.
    [Theory]
    [InlineData(90, 135)]
    [InlineData(0, 135)]
    [InlineData(170, 170)]
    public void It_turns_to_somebody_with_a_hop_but_not_all_the_way(float from, int to)
    {
        var child = Farm.Add<Child>("Child");
        child.Transform.EulerAngles = new(0, from, 0);
        int turned = 0;
        child.TurnTo(Camera.Main!.Transform, () => turned++);
        Assert.Equal(from == to ? 1 : 0, turned);
        play.Wait(.7f);
        Assert.Equal(1, turned);
        Assert.Equal(to, child.YawOf().Rounded());

        // Picked up in the middle of it, it says nothing more.
        child.TurnTo(new SceneObject("Tree") { Transform = { Position = new(0, 0, 9) } }.Transform, () => turned++);
        play.Wait(.35f);
        child.IsDragged = true;
        play.Wait(1);
        Assert.Equal(1, turned);
    }

    [Fact]
    public void Put_down_it_keeps_its_heading_and_soon_turns_to_the_viewer()
    {
        var child = Farm.Add<Child>("Child", x: -2);
        child.Transform.EulerAngles = new(0, 30, 0);
        play.Drag("Child", new Vector3(1, .5f, 0), holdFor: .3f).Wait(.1f);
        Assert.Equal(90, child.YawOf().Rounded());
        Assert.Equal(0, child.taps);
        play.Wait(2);
        Assert.InRange(child.YawOf(), 180, 270);

        // So short a drag was meant as a tap.
        int pointerId = play.Press("Child");
        play.Move(pointerId, Pointers.Fingers[0].Position + new Vector2(30, 0), .05f).Release(pointerId).Wait(.1f);
        Assert.Equal(1, child.taps);

        child.Transform.EulerAngles = new(0, 90, 0);
        play.Drag("Child", new Vector3(0, 3, 0)).Wait(2.5f);
        Assert.Equal(0f, child.Transform.Position.Y);
        Assert.True(child.YawOf() > 130);
    }

    [Fact]
    public void Its_face_shows_what_the_mark_says_once_that_rests()
    {
        Texture open = Texture.FromPixels(1, 1, new byte[4]);
        Texture shut = Texture.FromPixels(1, 1, new byte[4]);
        var child = Farm.Add<Child>("Child", configure: child =>
        {
            child.faceRenderer = child.Object.AddChild("Face").Add<ModelRenderer>();
            child.faceExpressionTracker = child.Object.AddChild("Mark").Transform;
            child.eyesOpenTexture = open;
            child.eyesClosedTexture = shut;
        });
        var paint = child.faceRenderer!.Material.Properties;
        child.faceExpressionTracker!.LocalPosition = HumanExpression.Laughing;
        play.Wait(2 * Time.FrameSeconds);
        var laughing = paint.GetVector(Surface.DecalOffset);
        Assert.Equal(0, laughing.X);
        Assert.Equal(.375f, laughing.Y);
        child.faceExpressionTracker.LocalPosition = HumanExpression.Laughing + new Vector3(.001f, 0, 0);
        play.Wait(.1f);
        Assert.Equal(laughing, paint.GetVector(Surface.DecalOffset));

        child.BlinkEyes();
        Assert.Same(shut, paint.GetTexture(Surface.Decal));
        play.Wait(.2f);
        Assert.Same(open, paint.GetTexture(Surface.Decal));
    }
}
