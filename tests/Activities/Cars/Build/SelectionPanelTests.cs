namespace Mobbi.Cars.Tests;

public sealed class SelectionPanelTests : WorkshopFixture
{
    [Fact]
    public void A_small_base_is_offered_small_tops_only()
    {
        ChoosePart(IsSmallBase);

        var tops = Slots.Select(static slot => slot.CarComponentPrefab.Get<ComponentType_Top>()!);
        Assert.All(tops, static top => Assert.True(CarTops.All[top.topType].IsSmall));
    }

    [Fact]
    public void Rapid_taps_do_not_choose_parts_that_are_not_visible_yet()
    {
        WaitForParts();
        var position = play.GetTouchPoint(Slots[0].Name);

        for (int i = 0; i < 6; i++) play.Tap(position).Wait(.2f);
        Assert.NotNull(controller.ActiveBaseCarComponent);
        Assert.Null(controller.ActiveTopCarComponent);

        play.Wait(.5f).Tap(position);
        Assert.NotNull(controller.ActiveTopCarComponent);
    }

    [Fact]
    public void A_tap_with_a_sliding_finger_chooses_a_part()
    {
        WaitForParts();
        var position = play.GetTouchPoint(Slots[0].Name);

        play.Touch(position).MoveTo(position + new Vector2(0, .02f * Screen.Height), seconds: .1f).Lift();

        Assert.NotNull(controller.ActiveBaseCarComponent);
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(960, 720)]
    public void Parts_can_be_dragged_from_the_farthest_corner_of_the_board_straight_to_the_car(int width, int height)
    {
        Screen.Resize(width, height);
        WaitForParts();

        DragFromFirstSlot(CarPosition);
        Assert.NotNull(controller.ActiveBaseCarComponent);

        // After a drag, the next car part can be taken without a delay.
        DragFromFirstSlot(CarPosition);
        Assert.NotNull(controller.ActiveTopCarComponent);
        play.WaitUntil(() => controller.IsBuildComplete);
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(960, 720)]
    public void A_drag_along_the_parts_panel_takes_no_part_out_of_it(int width, int height)
    {
        Screen.Resize(width, height);
        WaitForParts();

        DragFromFirstSlot(GetTopLeftCorner(Slots[0]) with { Y = CarPosition.Y });

        Assert.Null(controller.ActiveBaseCarComponent);
    }

    Vector2 CarPosition => controller.Object.Scene.MainCamera!.ToScreen(controller.carBuildingPosition.Position).AsVector2();

    void DragFromFirstSlot(Vector2 target) => play.Touch(GetTopLeftCorner(Slots[0])).MoveTo(target, seconds: .5f).Lift();

    /// <summary>Returns a screen position just inside the top left corner of a slot in the parts panel, in pixels.</summary>
    static Vector2 GetTopLeftCorner(BuildACarUIElement slot)
    {
        var rect = slot.Object.Get<UiRect>()!;
        var corners = new Vector3[4];
        rect.GetCorners(corners);
        var position = Vector3.Lerp(corners[1], rect.Transform.Position, .08f);
        return rect.Root!.Camera!.ToScreen(position).AsVector2();
    }
}
