namespace Mobbi.TrainSetGo.Tests;

/// <summary>Tests for the hen at the railway station, which her owner can spin round, and which never stays off-screen.</summary>
public sealed class StationHenTests : RailStationFixture
{
    [Fact]
    public void The_hen_is_whirled_round_in_the_arms_of_her_owner()
    {
        DragTo("Hen", FindFigure(Girl).petHoldPoint!.Transform, () => FindFigure(Girl).CurrentState is TSGTottleStates.SpinningState);
        play.Wait(3);
        Assert.True(FindFigure("Hen") is { IsAttached: false, IsTouchable: true });
    }

    [Fact]
    public void The_hen_comes_back_from_the_former_edge_of_the_screen_after_the_camera_has_moved_closer()
    {
        Screen.Resize(width: 960, height: 720);
        play.Wait(3);
        Screen.Resize(width: 1680, height: 720);
        DragHenToEdge();
        play.WaitUntil(() => !IsHenOnScreen, timeout: 2).WaitUntil(() => IsHenOnScreen, timeout: 8);
    }

    [Fact]
    public void The_hen_is_on_the_screen_again_if_the_window_became_narrower_while_the_train_was_away()
    {
        Screen.Resize(width: 1680, height: 720);
        play.Wait(3);
        DragHenToEdge();
        play.LeaveStation();
        Screen.Resize(width: 960, height: 720);
        play.ReturnToStation().Wait(3);

        Assert.True(IsHenOnScreen);
    }

    bool IsHenOnScreen => Camera.Main!.IsInView(FindFigure("Hen").Transform.Position);

    void DragHenToEdge() => play.Touch("Hen").MoveTo(new Vector2(30, 150), seconds: .45f).Lift();
}
