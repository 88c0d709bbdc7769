using Mobbi.Tottle.States;

namespace Mobbi.AmusementPark.Tests;

public sealed class SlideTests
{
    readonly PlaySession play;

    public SlideTests()
    {
        AmusementParkSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("AmusementPark/Slide")).Wait(3);
        play.WaitUntil(static () => Game.building.InvitationToPlayComplete).Wait(3);
    }

    static BYOSlideSceneController Game => BYOSlideSceneController.Instance;

    [Fact]
    public void The_balloon_seller_gives_a_balloon_to_the_kid_beside_him()
    {
        var seller = Game.seller;
        seller.EnterScene(seller.EntrancePoint, doRun: true);
        play.WaitUntil(() => seller.IsTouchable && seller.IsIdle && !seller.IsBusy).Wait(2);

        play.Tap(seller.Transform.Position.Add(y: .5f));

        play.WaitUntil(static () => Game.kids.Exists(static kid => kid.HeldProps.Count > 0), timeout: 5);
    }

    [Fact]
    public void The_balloon_seller_returns_with_a_full_bunch_of_balloons()
    {
        var seller = Game.seller;
        seller.Object.IsActive = true;
        play.Wait(1);
        var bunch = seller.RequireInChildren<AP_BalloonBunch>();
        bunch.ballonHolders[0].Attached!.Detach();
        play.Wait(.1f);
        seller.Object.IsActive = false;
        play.Wait(1);
        Assert.True(bunch.ballonHolders[0].IsAvailable);

        seller.Object.IsActive = true;
        play.Wait(1);
        Assert.DoesNotContain(bunch.ballonHolders, static holder => holder.IsAvailable);
    }

    [Fact]
    public void A_kid_dropped_onto_a_laughing_kid_steps_aside()
    {
        var zuri = Game.kids[0];
        var leo = Game.kids[1];
        play.Touch(leo.Transform.Position.Add(y: .8f)).MoveTo(zuri.Transform.Position.Add(y: 5)).Lift();
        play.WaitUntil(() => leo.CurrentState is TurnToObjectState);

        zuri.Laugh();
        play.Wait(4);

        Assert.True(Vector3.Distance(leo.Transform.Position, zuri.Transform.Position) > .5f);
    }

    [Fact]
    public void Tapping_the_cloth_of_a_flag_makes_it_wave()
    {
        play.Touch(Game.Menu.Buttons[^1].Transform.Position).MoveTo(new Vector3(2.6f, .6f, 0), seconds: .6f).Wait(.5f).Lift()
            .Wait(1);
        var flag = Scenes.FindFirst<BYOSFlag>()!;
        Assert.True(flag.flagBrick.IsClicked);

        play.Tap(flag.cloth.PointToWorld(new(.6f, 1.55f, 0))).Wait(.5f);

        Assert.True(MathF.Abs(Angle.Difference(0, flag.cloth.LocalEulerAngles.Y)) > 5);
    }

    [Fact]
    public void Tapping_all_menu_buttons_leaves_no_loose_bricks()
    {
        foreach (var button in Game.Menu.Buttons) play.Tap(button.Transform.Position).Wait(.5f);
        play.Wait(3);

        Assert.Empty(Game.building.LooseBricks);
    }

    [Fact]
    public void A_drag_beside_a_tall_tower_does_not_change_the_scene()
    {
        StackBlocks(3);

        play.Touch(Grid.GetPosition(-2.5f, 7, 0)).MoveTo(Grid.GetPosition(4, 7, 0)).Lift().Wait(2);

        Assert.Equal("AmusementPark/Slide", SubSceneSession.Current?.Object.Scene.Name);
    }

    // Stacks blocks on top of each other. Each block is four layers high.
    static void StackBlocks(int count)
    {
        for (int i = 0; i < count; i++)
        {
            var block = Game.Menu.Buttons[4].RespawnFirstBrick(Game.firstBrickPosition);
            block.Transform.Position = Grid.GetPosition(0, 3 + 4 * i, 0);
            block.SnapBrick();
        }
    }
}
