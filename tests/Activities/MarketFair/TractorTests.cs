namespace Mobbi.MarketFair.Tests;

public sealed class TractorTests
{
    readonly PlaySession play;
    readonly SceneController_STAT controller;

    public TractorTests()
    {
        MarketFairSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("MarketFair/Tractor")).Wait(1);
        controller = SceneController_STAT.Instance;
    }

    Bricks_STAT Lower => controller.Vegetables[0].pieces[0];

    Bricks_STAT Upper => controller.Vegetables[0].pieces[1];

    [Fact]
    public void Dragging_a_slice_takes_the_one_on_top_along_and_both_fall_off()
    {
        LoadSlicesOntoTrailer();
        Assert.True(controller.greenCheckButton.IsInteractable);

        play.Drag(Lower.Name, Lower.Transform.Position.Add(x: 5, y: .5f)).Wait(2);
        Assert.False(Lower.IsAttached || Upper.IsAttached);
        Assert.False(controller.greenCheckButton.IsInteractable);

        LoadSlicesOntoTrailer();
        Assert.True(controller.greenCheckButton.IsInteractable);
    }

    [Fact]
    public void Tractor_faces_forward_as_soon_as_it_returns()
    {
        var tractor = controller.tractor;
        play.Wait(4).Tap("Right arrow").WaitUntil(() => !tractor.Object.IsActive);

        play.Tap("Left arrow").WaitUntil(() => tractor.Object.IsActive);

        Assert.Equal(1, tractor.Transform.Forward.X, tolerance: .1f);
    }

    [Fact]
    public void A_slice_cannot_be_put_onto_one_that_lies_on_the_ground()
    {
        LoadSlicesOntoTrailer();
        var grip = play.GetTouchPoint(Upper.Name) - GetScreenPosition(Upper);

        var holdingPoint = Screen.Size * new Vector2(.5f, .1f);
        var groundBesideTrailer = Lower.Transform.Position.Add(x: 5, y: .5f);
        var finger = play.Touch(Upper.Name).MoveTo(holdingPoint);
        play.Drag(Lower.Name, groundBesideTrailer).Wait(2);
        DropUpperOnto(Lower, finger, grip);
        Assert.False(Lower.IsAttached || Upper.IsAttached);

        LoadSlicesOntoTrailer();
        Assert.True(controller.greenCheckButton.IsInteractable);
    }

    [Fact]
    public void A_plane_flies_across_the_screen_from_time_to_time()
    {
        var plane = play.Find("Plane").Transform;
        play.WaitUntil(() => plane.Object.IsActive && IsInUpperMiddle(plane.Position), timeout: 300);

        bool IsInUpperMiddle(Vector3 position) =>
            Camera.GetCameraOf(controller).ToViewport(position) is { X: > .3f and < .7f, Y: > .5f and < .95f };
    }

    [Fact]
    public void A_vegetable_that_was_assembled_upside_down_leaves_without_a_cheer()
    {
        WaitForSlices();
        var trailerPosition = controller.ActiveTrailerPoints.First().Transform.Position;
        play.Drag(Upper.Name, trailerPosition, holdSeconds: .3f).WaitUntil(() => Upper.IsAttached);
        play.Drag(Lower.Name, Upper.topAttachPoint.Transform.Position, holdSeconds: .3f).WaitUntil(() => Lower.IsAttached);

        play.Tap("Go").Wait(1);

        Assert.False(Sound.IsPlaying(controller.Vegetables[0].stingSound));
        play.WaitUntil(() => controller.Level == 2);
    }

    [Fact]
    public void A_slice_that_rolls_off_the_screen_falls_back_in_from_above()
    {
        WaitForSlices();
        // Puts the slice on its side at the edge, so that only its underside is still on the screen.
        var edge = Camera.GetCameraOf(controller).GetRightEdge(Upper.Transform.Position);
        Upper.Transform.SetPose(edge.Add(x: -.05f), Angle.Euler(0, 0, -90));
        play.Wait(.1f);
        Assert.False(Upper.CheckVisibility);

        play.WaitUntil(() => Upper.CheckVisibility, timeout: 2);
        LoadSlicesOntoTrailer();
    }

    Vector2 GetScreenPosition(Component component) => Camera.GetCameraOf(controller).ToScreen(component.Transform.Position).AsVector2();

    // Drops the upper slice, which the finger is holding, onto another slice. The grip is the offset from the slice to the finger, in
    // pixels.
    void DropUpperOnto(Bricks_STAT slice, TestFinger finger, Vector2 grip) =>
        finger.MoveTo(GetScreenPosition(slice.topAttachPoint) + grip).Wait(.3f).Lift().Wait(1);

    void WaitForSlices() =>
        play.WaitUntil(() => controller.Vegetables is [{ Object.IsActive: true }, ..] && Lower.CheckVisibility).Wait(1.5f);

    void LoadSlicesOntoTrailer()
    {
        WaitForSlices();
        play.Tap(Lower.Name).WaitUntil(() => Lower.IsAttached);
        play.Tap(Upper.Name).WaitUntil(() => Upper.IsAttached).Wait(.2f);
    }
}
