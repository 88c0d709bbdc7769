using Mobbi.Props;

namespace Toybox.Framework.Tests;

public sealed class BuildingFigureTests : BuildingFigureFixture
{
    [Fact]
    public void Figure_celebrates_a_seat_on_the_building_unless_it_is_detached_at_once()
    {
        site.DragAndRelease(leo, .5f, -1.9f);
        Assert.Equal("Plate Leo", site.AnchoredNames);
        Assert.True(leo.IsAttached);
        Assert.Equal("Celebrating", leo.StateName());

        Play.WaitUntil(() => leo.IsIdle);
        site.DragAndHold(leo, .5f, -1.7f).Wait(.2f).Lift();
        leo.Detach();
        Play.Wait(.1f);
        Assert.NotEqual("Celebrating", leo.StateName());
    }

    [Fact]
    public void Dropped_figure_falls_and_gets_up()
    {
        site.DragAndHold(leo, -3, 1).Wait(.2f).Lift();

        Assert.Equal("Falling, Landing, StandUp, TurnToObject, Idle", Play.StatesUntilIdle(leo));
        Assert.Equal(-3, leo.Transform.Position.Y);
    }

    [Fact]
    public void Thrown_figure_flies_away()
    {
        int thrownFigures = 0;
        leo.OnThrownAway += _ => thrownFigures++;

        site.DragAndHold(leo, -2, -1).MoveTo(FlatTestScene.PixelAt(0, 1), seconds: .15f).Lift();
        Assert.Equal(1, thrownFigures);
        Assert.False(leo.IsTouchable);

        float startX = leo.Transform.Position.X;
        Play.Wait(.2f);
        Assert.True(leo.Transform.Position.X > startX + 1.5f && leo.Transform.Position.Y > .8f, $"{leo.Transform.Position}");

        Play.Wait(1);
        Assert.False(leo.IsAlive());
        Assert.Equal("", site.LooseNames);
    }

    [Fact]
    public void Tossed_figure_lands_on_its_feet()
    {
        leo.Transform.Position = new(-4, 0, 0);
        leo.Toss();
        Assert.True(leo.Get<PhysicsBody>()!.IsDynamic);

        Play.WaitUntil(() => !leo.IsInAir);
        Play.Wait(Time.FrameSeconds);
        Assert.False(leo.Get<PhysicsBody>()!.IsDynamic);
        Assert.Equal("Landing", leo.StateName());
    }

    [Fact]
    public void Figure_outside_the_view_walks_back_into_it()
    {
        leo.Transform.Position = new(-8, -3, 0);
        Play.Wait(.5f);
        Assert.Equal("DefaultSeek", leo.StateName());

        Play.WaitUntil(() => leo.IsIdle);
        // The target lies between .3 and .6 of the screen width from the left edge. The figure may stop half a unit before it.
        Assert.InRange(leo.Transform.Position.X, -3.1f, 1.4f);
        Assert.Equal("Leo_seek_target", LeosPiece.SeekTarget.Name);
    }
}
