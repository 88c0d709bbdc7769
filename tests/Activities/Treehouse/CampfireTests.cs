namespace Mobbi.Treehouse.Tests;

public sealed class CampfireTests : CampfireVisit
{
    Tottle_TH Grandmother => camp.figs[0];

    [Fact]
    public void Squirrel_makes_room_for_a_figure()
    {
        var hunt = camp.hunt;
        var sitter = Kid;
        var attachPoint = hunt.squirrelAttachPoints[1];
        sitter.Transform.Position = attachPoint.Transform.Position.Add(y: .9f);
        hunt.squirrel.SitAt(attachPoint);

        sitter.AttachToPoint(attachPoint);
        play.Wait(1);

        Assert.True(Vector3.Distance(hunt.squirrel.Transform.Position, sitter.Transform.Position) > 1);
    }

    [Fact]
    public void Fireflies_can_be_touched_only_while_they_are_visible()
    {
        Assert.Contains(Scenes.FindAll<FireFly>(), CanBeTouched);
        play.Wait(14);
        Assert.DoesNotContain(Scenes.FindAll<FireFly>(), CanBeTouched);

        bool CanBeTouched(FireFly fly) => Pointers.FindHits(PixelOf(fly.Transform.Position)).Any(hit => hit.Object == fly.Object);
    }

    [Fact]
    public void A_figure_that_is_dropped_on_the_slide_slides_down()
    {
        play.Drag(Kid.Name, camp.slideTopPoint.Transform.Position);

        play.WaitUntil(() => Vector3.Distance(Kid.Transform.Position, Kid.slideReachPoint!.Position) < .1f, timeout: 10);
    }

    [Fact]
    public void A_figure_that_is_dragged_past_the_slide_stays_where_it_is_dropped()
    {
        var finger = play.Touch(Kid.Name).MoveTo(PixelOf(camp.slideTopPoint.Transform.Position.Add(y: .8f))).Wait(.2f);
        Assert.Same(camp.slideTopPoint, Kid.AttachPoint);

        finger.MoveTo(PixelOf(new(1, .5f, -1))).Lift().Wait(2);

        Assert.Equal(0, Kid.Transform.Position.Y);
    }

    [Fact]
    public void A_figure_that_is_dropped_on_the_occupied_bridge_steps_out_from_behind_the_other()
    {
        var bridgePoint = camp.bridge.bridgeAttachPoint;
        play.Drag(camp.figs[2].Name, bridgePoint.Transform.Position).Wait(1);
        Assert.Same(camp.figs[2], bridgePoint.Attached);

        play.Drag(Kid.Name, bridgePoint.Transform.Position.Add(y: .5f)).Wait(8);

        Assert.True(MathF.Abs(Kid.Transform.Position.X - bridgePoint.Transform.Position.X) > .5f);
    }

    [Fact]
    public void A_figure_that_is_dropped_on_the_stool_sits_down_on_it()
    {
        var stool = Grandmother.AttachPoint!;
        play.Drag(Grandmother.Name, new Vector3(1, .5f, -1)).Wait(3);
        Assert.Null(Grandmother.AttachPoint);

        play.Drag(Grandmother.Name, stool.Transform.Position).Wait(1);

        Assert.Same(stool, Grandmother.AttachPoint);
    }
}
