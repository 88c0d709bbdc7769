using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class AnimalDragTests : AnimalFixture
{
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
    public void Animal_dragged_upwards_hangs_in_the_air()
    {
        const float Height = 1.8f;
        var pony = AddPony();

        play.Touch("Pony").MoveBy(y: Height, seconds: .3f);

        Assert.True(pony.IsInAir);
        Assert.Equal(0, pony.CurrentWalkSpeed);
        Assert.Equal(Height, pony.Transform.Position.Y, .05f);
    }

    [Fact]
    public void Animal_hangs_from_the_finger_even_if_the_camera_has_moved_since_the_press()
    {
        var pony = AddPony();
        var camera = Camera.Main!;
        var finger = play.Touch("Pony");
        var offset = GetOffset();

        camera.Transform.Position += new Vector3(1.5f, 0, 0);
        finger.MoveTo(finger.Position + new Vector2(0, 200)).Wait(.5f);

        Assert.True(Vector2.Distance(offset, GetOffset()) < 2);

        Vector2 GetOffset() => camera.ToScreen(pony.Transform.Position).AsVector2() - finger.Position;
    }

    [Fact]
    public void Animal_that_is_released_in_the_air_falls_and_lands()
    {
        var pony = AddPony();

        play.Touch("Pony").MoveBy(y: 1.8f, seconds: .3f).Lift();
        Assert.False(pony.IsDragged);
        Assert.True(pony.IsInAir);

        play.Wait(.4f);
        Assert.False(pony.IsInAir);
        Assert.Equal(0, pony.Transform.Position.Y);
        Assert.Equal(["lands at -12"], pony.events);
        Assert.True(pony.animator!.IsInState("Land"));
    }

    [Fact]
    public void Falling_animal_that_is_caught_does_not_land()
    {
        var pony = AddPony(y: 3);
        pony.IsInAir = true;

        pony.Drop();
        play.Wait(.1f);
        play.Touch("Pony").MoveBy(x: .8f, seconds: .1f);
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
    public void Second_finger_cannot_drag_an_animal()
    {
        var pony = AddPony();

        play.Touch("Pony");
        play.Touch("Pony").MoveBy(x: 3);
        play.Wait(.1f);

        Assert.False(pony.IsDragged);
        Assert.Equal(0, pony.Transform.Position.X);
    }

    [Fact]
    public void Animal_is_released_when_the_app_loses_the_focus()
    {
        var pony = AddPony();
        play.Touch("Pony").MoveBy(y: 2);

        World.SetFocus(false);
        World.SetFocus(true);
        play.Wait(1);
        Assert.False(pony.IsDragged);
        Assert.Equal(0f, pony.Transform.Position.Y);

        play.Tap("Pony");
        Assert.Equal("tap", pony.events[^1]);
    }
}
