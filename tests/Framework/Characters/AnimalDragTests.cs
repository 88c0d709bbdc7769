using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class AnimalDragTests : AnimalFixture
{
    /// <summary>Test animal whose dragging plane is behind the camera, where the ray through a pointer never hits it.</summary>
    sealed class Ghost : Animal
    {
        public override Plane GetDraggingPlane() => new(-Vector3.UnitZ, -99);
    }

    /// <summary>Test animal that can be tapped but not dragged.</summary>
    sealed class Statue : Animal
    {
        public int taps;

        public override bool CanBeDragged => false;

        public override void OnTap(PointerEvent eventData) => taps++;
    }

    [Fact]
    public void Animal_dragged_along_the_floor_walks_faster_than_on_its_own()
    {
        var pony = AddPony();

        play.Touch("Pony").MoveBy(x: -2, y: .3f, seconds: 1);

        Assert.True(pony.IsDragged);
        Assert.False(pony.IsInAir);
        Assert.Equal(0, pony.Transform.Position.Y);
        Assert.Equal(TestCharacters.LeftYaw, pony.YawOf().Rounded());
        Assert.InRange(pony.BodyVelocity.X, -4, -1);
        Assert.Equal(2 * pony.walkMaxSpeed, pony.CurrentWalkSpeed, .3f);
    }

    [Fact]
    public void Animal_dragged_upwards_hangs_in_the_air_until_it_is_released()
    {
        var pony = AddPony();

        var finger = play.Touch("Pony").MoveBy(y: 1.8f, seconds: .3f);
        Assert.True(pony.IsInAir);
        Assert.Equal(0, pony.CurrentWalkSpeed);
        Assert.Equal(1.8f, pony.Transform.Position.Y, .05f);

        finger.Lift();
        Assert.False(pony.IsDragged);
        Assert.True(pony.IsInAir);

        play.Wait(.4f);
        Assert.False(pony.IsInAir);
        Assert.Equal(0, pony.Transform.Position.Y);
        Assert.Equal(["lands at -12"], pony.events);
        Assert.True(pony.animator!.IsInState("Land"));
    }

    [Theory]
    [InlineData(.2f, .1f, 1)]
    [InlineData(.2f, .8f, 1)]
    [InlineData(2, .1f, 0)]
    public void Only_a_short_drag_taps_an_animal_that_cannot_be_dragged(float distance, float seconds, int expectedTaps)
    {
        var statue = TestCharacters.Add<Statue>("Statue");

        play.Touch("Statue").MoveBy(distance, seconds: seconds).Lift();

        Assert.Equal(expectedTaps, statue.taps);
    }

    [Fact]
    public void Drag_from_an_animal_that_cannot_be_dragged_takes_the_animal_right_beside_it()
    {
        const float StatueLeftEdge = .51f;
        var pony = AddPony();
        var statue = TestCharacters.Add<Statue>("Statue", x: 1);

        var finger = play.Touch(StatueLeftEdge, y: .5f).MoveBy(x: -2, seconds: .2f);
        Assert.True(pony.IsDragged);

        finger.Lift();
        Assert.Equal(0, statue.taps);
    }

    [Fact]
    public void Falling_animal_that_is_caught_does_not_land()
    {
        var pony = AddPony(y: 3);
        pony.IsInAir = true;

        pony.Drop();
        play.Wait(.1f);
        play.Touch("Pony").MoveBy(x: .4f, seconds: .1f);
        play.Wait(1);

        Assert.True(pony.Transform.Position.Y > 2);
        Assert.Empty(pony.events);
    }

    [Fact]
    public void Animal_that_is_deactivated_in_the_air_falls_when_it_is_active_again()
    {
        var pony = AddPony();
        play.Touch("Pony").MoveBy(y: 2, seconds: .1f);
        for (int i = 0; i < 2; i++)
        {
            Assert.True(pony is { IsInAir: true, Transform.Position.Y: > .5f });
            pony.Object.IsActive = false;
            play.Wait(.1f);
            pony.Object.IsActive = true;
            play.Wait(.1f);
        }
        play.Wait(1);

        Assert.False(pony.IsInAir);
        Assert.False(pony.IsDragged);
        Assert.Equal(0f, pony.Transform.Position.Y);
        Assert.Single(pony.events, static entry => entry.StartsWith("lands", StringComparison.Ordinal));
    }

    [Fact]
    public void Only_the_first_finger_drags_the_animal_and_losing_the_focus_releases_it()
    {
        var pony = AddPony();
        var firstFinger = play.Touch("Pony");
        play.Touch("Pony").MoveBy(x: 3);
        play.Wait(.1f);
        Assert.True(pony is { IsDragged: false, Transform.Position.X: 0 });

        firstFinger.MoveBy(y: 2);
        World.SetFocus(false);
        World.SetFocus(true);
        play.Wait(1);
        Assert.False(pony.IsDragged);
        Assert.Equal(0f, pony.Transform.Position.Y);

        play.Tap("Pony");
        Assert.Equal("tap", pony.events[^1]);
    }

    [Fact]
    public void Animal_stays_in_place_if_the_finger_does_not_hit_its_dragging_plane()
    {
        var ghost = TestCharacters.Add<Ghost>("Ghost", x: 3);
        play.Touch("Ghost").MoveBy(x: -2);
        Assert.Equal(3, ghost.Transform.Position.X);
    }
}
