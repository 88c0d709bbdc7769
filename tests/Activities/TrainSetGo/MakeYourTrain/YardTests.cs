using static Mobbi.TrainSetGo.Tests.TrainRide;
using static Mobbi.TrainSetGo.Tests.YardBuilding;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>Tests for building a train in the train yard, and for opening and closing the shelf of bricks.</summary>
public class YardTests
{
    [Fact]
    public void Building_on_a_cart_calls_the_next_one()
    {
        var play = OpenAtFirstCarriage();
        Assert.True(TrainLightsController_TSG.Instance!.AreLightsActive);
        Assert.True(play.GetConductor().IsTouchable);
        Assert.True(play.GetConductor().Transform.IsDescendantOf(Train.trainCarts[0].Transform));

        DragChimneyOntoEngine(play);
        Assert.Equal(2, BuiltBricks.Count);
        Assert.Equal(2, Train.cartAmount);
        Assert.False(play.IsDoneButtonShown());

        DragCoachOntoFirstCarriage(play);
        Assert.Equal(3, Train.cartAmount);
        Assert.True(play.IsDoneButtonShown());
    }

    [Fact]
    public void The_first_boiler_can_also_be_dropped_on_the_back_of_the_engine()
    {
        var play = OpenAtFirstBoiler();
        var boiler = Building.LooseBricks[0];
        play.DragBrick(boiler, GetPointOnCart(0, -1, 1.4f));
        Assert.Contains(boiler, Building.AnchoredBricks);
    }

    [Fact]
    public void The_done_button_closes_the_shelf_and_hands_the_train_over()
    {
        var play = OpenAtFirstCarriage();
        DragChimneyOntoEngine(play);
        DragCoachOntoFirstCarriage(play);
        var clearButtonImage = play.GetPanel().clearBricksButton.clearBricksImage;
        Assert.Equal(1, clearButtonImage.Alpha, .05f);

        play.Tap("Done");
        Assert.Equal(0, clearButtonImage.Alpha);

        play.Wait(1.5f);
        Assert.True(MainScene.IsDrivingInterfaceShown);
        Assert.False(Train.IsBuildMode);
        Assert.False(play.GetPanel().IsShown);
        Assert.False(play.IsDoneButtonShown());
        Assert.Empty(Building.LooseBricks);
        Assert.Equal(3, BuiltBricks.Count);
        Assert.True(Train.GetCartBounds(1).Max.Y > 4, "the coach gets muddy with its cart");
    }

    static void DragChimneyOntoEngine(PlaySession play) => play.Drag("Chimneys", GetPointOnCart(0, 1.6f, 2.4f)).Wait(1.5f);

    static void DragCoachOntoFirstCarriage(PlaySession play) =>
        play.Drag("Carriages", GetPointOnCart(1, 0)).Tap("Bricks").Wait(2);

    [Fact]
    public void A_train_that_was_built_drives_off_and_can_be_extended_on_the_next_visit()
    {
        var play = OpenAtFirstCarriage().Drag("Cabs", GetPointOnCart(0, -SeatOffset));
        MainScene.ShowNavigationUI();
        play.Wait(1).LeaveStation();
        Assert.False(play.GetPanel().cloudDispenserGroup.Object.IsActive);
        Assert.Equal(0, Vector3.Distance(FindBrick("Cab").Transform.Position, play.GetConductor().Transform.Position), .5f);

        play.ReturnToStation().Wait(2.5f);
        Assert.True(Train.IsBuildMode);
        Assert.True(play.GetPanel().IsShown);
        Assert.True(play.IsDoneButtonShown());
        play.Drag("Roofs", GetPointOnCart(0, -SeatOffset, 3.4f));
        Assert.True(FindBrick("Roof").Transform.IsDescendantOf(FindBrick("Cab").Transform));
    }

    [Fact]
    public void Tapping_the_train_or_the_arrow_opens_the_shelf_again()
    {
        var play = OpenAtFirstCarriage();
        foreach (var tap in new Action[] { () => play.Tap(GetPointOnCart(0, .8f, 1.4f)), () => play.Tap("Open shelf") })
        {
            MainScene.ShowNavigationUI();
            play.Wait(1);
            tap();
            Assert.True(Train.IsBuildMode);
            Assert.True(play.GetPanel().IsShown);
        }
    }

    [Fact]
    public void Tapping_the_train_points_at_the_loose_brick_and_further_taps_are_ignored_for_a_moment()
    {
        var play = OpenAtFirstBoiler();
        var brick = Building.LooseBricks[0].Transform;
        play.Tap(GetPointOnCart(0, 2.9f, 1)).Wait(.15f);
        Assert.True(brick.Position.Y > .2f);
        Assert.False(Train.IsTappable);
        play.Wait(1.5f);

        Assert.True(Train.IsTappable);
        Assert.Equal(0, brick.Position.Y, .1f);
    }

    [Fact]
    public void A_number_brick_is_spoken_when_it_appears()
    {
        OpenAtFirstBoiler().Tap("Numbers").Wait(.1f);
        Assert.True(NumberVoice.IsPlaying);
    }

    [Fact]
    public void A_number_brick_is_spoken_again_when_it_is_tapped()
    {
        var play = OpenAtFirstBoiler().Tap("Numbers").Wait(3);
        Assert.False(NumberVoice.IsPlaying);

        play.Tap(Building.LooseBricks[^1].Transform.Position + new Vector3(0, .7f, 0)).Wait(.1f);

        Assert.True(NumberVoice.IsPlaying);
    }

    static SoundSource NumberVoice => MainScene.numberVOController!.Get<SoundSource>()!;

    [Fact]
    public void Number_bricks_come_in_order()
    {
        OpenAtFirstBoiler().Tap("Numbers").Wait(3).Tap("Numbers");

        var numberBricks = Building.LooseBricks.Select(brick => brick.Get<NumberBrick_MKTR>()).OfType<NumberBrick_MKTR>();
        Assert.Equal([1, 2], numberBricks.Select(brick => brick.number));
    }

    [Fact]
    public void An_idle_player_is_shown_which_part_the_train_needs_next()
    {
        const float MinPeekDistance = 74;
        var play = OpenAtFirstBoiler();
        var panel = play.GetPanel();
        bool Wiggles(Component slot) => !slot.Transform.LocalRotation.IsIdentity;
        play.WaitUntil(() => panel.UIElements.Exists(Wiggles));
        Assert.Equal(panel.engineUIs, panel.UIElements.Where(Wiggles));

        MainScene.ShowNavigationUI();
        float closedY = panel.hiddenPos.Y;
        play.Wait(1).WaitUntil(() => panel.cloudDispenserGroup.AnchoredPosition.Y < closedY - MinPeekDistance).Wait(1);
        Assert.Equal(closedY, panel.cloudDispenserGroup.AnchoredPosition.Y, .01f);
    }

    [Fact]
    public void The_pillar_drops_its_bricks_once_and_is_full_again_even_if_the_train_leaves_while_they_fall()
    {
        var play = OpenAtFirstBoiler();
        var pillar = play.Find<LoadingBricksPillar_TSG>("Loading pillar");
        Vector3[] GetBrickPositions() => [.. pillar.bricks.Select(brick => brick.Transform.LocalPosition * brick.Transform.LocalScale.X)];
        var initialPositions = GetBrickPositions();
        play.Tap(pillar.lever!.Position).Wait(2).Tap(pillar.lever.Position).Wait(1.8f);
        Assert.All(pillar.bricks, brick => Assert.Equal(0, brick.Transform.LocalScale.X));

        pillar.HandleTrainExited();
        pillar.HandleTap();
        MainScene.ShowNavigationUI();
        play.Wait(.5f).LeaveStation();
        Assert.Equal(initialPositions, GetBrickPositions());
    }
}
