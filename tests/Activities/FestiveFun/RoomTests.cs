namespace Mobbi.FestiveFun.Tests;

public sealed class RoomTests
{
    /// <summary>Number of presents that appear one by one while the player builds.</summary>
    const int GiftCount = 3;

    readonly PlaySession play;

    public RoomTests()
    {
        FestiveFunSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("FestiveFun/Room")).Wait(8);
    }

    static SceneController_DECK Room => SceneController_DECK.Instance;

    static BrickBuilding_DECK Building => Room.brickBuilding;

    [Fact]
    public void Presents_taken_by_the_vacuum_in_mid_air_return_with_the_next_building()
    {
        BuildTower(4);
        play.WaitUntil(static () => Room.GiftsInScene.Count == 2, timeout: 8).Wait(.2f);
        var flyingGift = Room.GiftsInScene[1];
        Assert.Contains(flyingGift, Building.LooseBricks);

        Building.ClickedOnHoover();
        play.Wait(8);
        Assert.Empty(Room.GiftsInScene);
        Assert.False(flyingGift.IsAlive());

        BuildTower(5);
        play.WaitUntil(static () => Room.GiftsInScene.Count == GiftCount, timeout: 10).Wait(2);
        Assert.All(Room.GiftsInScene, static gift => Assert.True(gift.Interactable));
    }

    [Fact]
    public void The_brick_of_the_demonstration_does_not_fall_into_a_house_that_already_stands_there()
    {
        var entryScene = PlaySession.Open(PlaySet.PrepareEntryScene("FestiveFun/Room")).Wait(1);

        SnapBrick(Room.menu.Buttons[1].ItemDrop()!, layer: 2);
        entryScene.WaitUntil(static () => Building.InvitationToPlayComplete).Wait(2);

        Assert.Equal(Building.looseDepth!.Value, Assert.Single(Building.LooseBricks).Transform.Position.Z, .1f);
    }

    [Fact]
    public void Decorations_on_the_mantelpiece_can_be_tapped_in_front_of_the_fire()
    {
        play.Tap("Mantelpiece garland").Tap("Stocking").Wait(.1f);

        Assert.True(Sound.IsPlaying("sfx_bell"));
    }

    [Fact]
    public void Presents_are_celebrated_once_and_only_when_all_three_stand_on_the_plinth()
    {
        const int LowestLayer = 2;
        const int GiftLayers = 3;
        BuildTower(4);
        play.WaitUntil(static () => Room.GiftsInScene.Count == GiftCount, timeout: 10).Wait(2);
        var confetti = Room.celebrationConfetti.confettiCenter;

        for (int i = 0; i < GiftCount; i++)
        {
            Assert.False(confetti.IsPlaying);
            SnapBrick(Room.GiftsInScene[i], LowestLayer + GiftLayers * i);
        }
        Assert.True(confetti.IsPlaying);

        confetti.Stop();
        Room.HasPlacedGiftOnPlinth();
        BuildTower(1);
        play.Wait(9);
        Assert.False(confetti.IsPlaying);
        Assert.Equal(GiftCount, Room.GiftsInScene.Count);
    }

    [Fact]
    public void Presents_piled_up_on_the_plinth_are_celebrated()
    {
        BuildTower(4);
        play.WaitUntil(static () => Room.GiftsInScene.Count == GiftCount, timeout: 10).Wait(2);
        Vector3 top = new(2.8f, 1, 0);

        foreach (var gift in Room.GiftsInScene)
        {
            play.Touch(gift.Transform.Position.Add(y: .5f)).MoveTo(top.Add(y: .5f)).Wait(.3f).Lift().Wait(.5f);
            Assert.Contains(gift, Building.AnchoredKiroBricks);
            top.Y += gift.Require<BoxCollider>().Size.Y;
        }

        Assert.True(Room.celebrationConfetti.confettiCenter.IsPlaying);
    }

    [Fact]
    public void A_present_does_not_disappear_inside_a_house_on_the_floor()
    {
        var house = Room.menu.Buttons[1].ItemDrop()!;
        house.Transform.Position = Room.giftRespawner.finalPosition.Position.Add(x: 1.9f);

        BuildTower(4);
        play.WaitUntil(static () => Room.GiftsInScene.Count == GiftCount, timeout: 10).Wait(3);

        Assert.True(Room.GiftsInScene[^1].Transform.Position.Y > 1);
    }

    [Fact]
    public void New_presents_come_after_the_next_visit_if_one_was_dragged_off_the_screen()
    {
        BuildTower(4);
        play.WaitUntil(static () => Room.GiftsInScene.Count == GiftCount, timeout: 10).Wait(2);
        var lostGift = Room.GiftsInScene[^1];
        play.Touch(lostGift.Transform.Position.Add(y: .4f)).MoveTo(Screen.Size * new Vector2(.999f, .5f), seconds: .25f).Lift().Wait(3);
        Assert.False(lostGift.IsAlive());

        TransitionSystem.Instance!.TransitionRight();
        play.Wait(5);
        TransitionSystem.Instance!.TransitionLeft();
        play.Wait(5);
        SnapBrick(Room.menu.Buttons[0].ItemDrop()!, layer: 14);

        play.WaitUntil(static () => Room.GiftsInScene.Count == GiftCount, timeout: 10);
        Assert.Equal(GiftCount, Scenes.FindAll<Gift_DECK>().Count());
    }

    [Fact]
    public void The_kid_makes_room_for_the_presents()
    {
        const float HalfWidthOfPresent = .8f;
        var landingPoint = Room.giftRespawner.finalPosition.Position;
        play.Drag(Room.CurrentChild.Name, to: landingPoint.Add(y: 1)).Wait(1);
        Assert.Equal(landingPoint.X, Room.CurrentChild.Transform.Position.X, .5f);

        BuildTower(4);
        play.WaitUntil(static () => Room.GiftsInScene.Count == GiftCount, timeout: 10).Wait(2);

        Assert.All(Room.GiftsInScene, static gift =>
            Assert.True(gift.Transform.Position.X - Room.CurrentChild.Transform.Position.X > HalfWidthOfPresent));
    }

    [Fact]
    public void Three_taps_make_the_fire_large_and_it_shrinks_by_itself()
    {
        const float InitialLevel = .3f;
        const float Tolerance = .01f;
        foreach (float levelAfterTap in (float[])[.6f, .9f, 1, 1])
        {
            play.Touch(play.GetTouchPoint(Room.fireplace.Object.Name)).Wait(.1f).Lift().Wait(.1f);
            Assert.Equal(levelAfterTap, Room.fireplace.CurrentFireLevel, Tolerance);
        }

        play.Wait(10);

        Assert.Equal(InitialLevel, Room.fireplace.CurrentFireLevel, Tolerance);
    }

    /// <summary>Stacks bricks from the menu on the plinth.</summary>
    void BuildTower(int brickCount)
    {
        for (int i = 0; i < brickCount; i++) SnapBrick(Room.menu.Buttons[0].ItemDrop()!, layer: 4 + 2 * i);
        play.Wait(.1f);
    }

    /// <summary>Snaps a brick onto the building on the plinth.</summary>
    /// <param name="layer">Height of the brick, in grid layers. No other brick may be in the way.</param>
    void SnapBrick(KiroBrick brick, int layer)
    {
        Building.ReleaseBrick(brick);
        brick.Rigidbody!.IsDynamic = false;
        brick.Transform.Position = Grid.GetPosition(0, layer, 0);
        brick.SnapBrick();
        play.Wait(.5f);
    }
}
