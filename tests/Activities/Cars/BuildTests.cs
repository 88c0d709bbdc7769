namespace Mobbi.Cars.Tests;

public sealed class BuildTests
{
    readonly PlaySession play;
    readonly BuildACarController controller;

    public BuildTests()
    {
        CarsSet.Register();
        play = PlaySession.Open(PlaySet.SelectEntryScene("Cars/Build")).WaitUntil(static () => IsInWorkshop);
        controller = BuildACarController.Instance!;
    }

    static bool IsInWorkshop => SubSceneSession.Current is { HasArrived: true } session && session.Object.Scene.Name == "Cars/Build";

    BuildACarCustomer Customer => controller.Object.Scene.FindAll<BuildACarCustomer>().First(controller.IsCustomer);

    BuildACarUIElement[] Slots => controller.buildACarSelectionPanel.menuOptions;

    [Fact]
    public void A_car_with_another_base_than_the_customer_wished_for_drives_off_all_the_same()
    {
        ChoosePart(part => part != Customer.carBaseDreamComponent && !IsSmallBase(part));
        Assert.DoesNotContain(Slots, slot => slot.CarComponentPrefab == Customer.carTopDreamComponent);

        ChooseFirstPart();
        play.WaitUntil(() => controller.IsBuildComplete);
        Assert.Equal(Customer.driverType, CarSelector.GetPlayerDefinedCar().Driver);
        play.WaitUntil(static () => !IsInWorkshop);
    }

    [Fact]
    public void A_small_base_is_offered_small_tops_only()
    {
        ChoosePart(IsSmallBase);

        var tops = Slots.Select(static slot => slot.CarComponentPrefab.Get<ComponentType_Top>()!);
        Assert.All(tops, static top => Assert.True(CarTops.All[top.topType].IsSmall));
    }

    [Fact]
    public void Customers_enter_their_cars_even_while_the_full_row_dances()
    {
        for (int i = 0; i < 4; i++)
        {
            BuildDreamCar();
            play.WaitUntil(static () => !IsInWorkshop, timeout: 60).Wait(3);
            play.Tap("Left arrow").WaitUntil(static () => IsInWorkshop);
        }
    }

    [Fact]
    public void A_customer_held_while_his_car_leaves_runs_after_it()
    {
        BuildDreamCar();
        var customer = Customer;
        var finger = play.Touch(customer.Name).MoveTo(Screen.Size * new Vector2(.3f, .7f));

        controller.ActiveBaseCarComponent!.ExitScene(0);
        play.WaitUntil(() => !controller.IsCustomer(customer));
        Assert.True(customer.IsDragged);

        finger.Lift().WaitUntil(() => !customer.IsAlive);
    }

    [Fact]
    public void A_car_thrown_off_the_screen_leaves_without_its_customer_and_the_next_customer_arrives()
    {
        ChoosePart(part => part != Customer.carBaseDreamComponent);
        ChooseFirstPart();
        var customer = Customer;

        play.Touch(controller.ActiveBaseCarComponent!.Name).MoveTo(Screen.Size * new Vector2(.68f, .25f), seconds: .1f).Lift();
        Assert.True(controller.ActiveBaseCarComponent.IsExiting);
        play.WaitUntil(() => !customer.IsAlive);

        play.WaitUntil(static () => !IsInWorkshop).Wait(2);
        play.Tap("Left arrow").WaitUntil(static () => IsInWorkshop);
        play.WaitUntil(() => controller.buildACarSelectionPanel.IsActive);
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

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(960, 720)]
    public void Parts_can_be_dragged_from_the_farthest_corner_of_the_board_straight_to_the_car(int width, int height)
    {
        Screen.Resize(width, height);
        WaitForParts();
        var corner = GetTopLeftCorner(Slots[0]);
        var pad = controller.Object.Scene.MainCamera!.ToScreen(controller.carBuildingPosition.Position).AsVector2();

        // A drag along the parts panel does not take a car part out of it.
        DragFromCorner(corner with { Y = pad.Y });
        Assert.Null(controller.ActiveBaseCarComponent);

        DragFromCorner(pad);
        Assert.NotNull(controller.ActiveBaseCarComponent);

        // After a drag, the next car part can be taken without a delay.
        DragFromCorner(pad);
        Assert.NotNull(controller.ActiveTopCarComponent);
        play.WaitUntil(() => controller.IsBuildComplete);

        void DragFromCorner(Vector2 target) => play.Touch(corner).MoveTo(target, seconds: .5f).Lift();
    }

    [Fact]
    public void A_passing_driver_faces_the_player_when_her_car_is_tapped()
    {
        var car = controller.invitationPlayCar;
        play.WaitUntil(() => car.Transform.Position.X > -3).Tap(car.carGroup.Name).Wait(.5f);
        Assert.InRange(car.RequireInChildren<MobbiCharacterHead>().neckSegments[0].Forward.Z, -1, -.4f);
    }

    /// <summary>Returns a point slightly inside the upper left corner of a slot in the parts panel, in pixels.</summary>
    static Vector2 GetTopLeftCorner(BuildACarUIElement slot)
    {
        var rect = slot.Object.Get<UiRect>()!;
        var corners = new Vector3[4];
        rect.GetCorners(corners);
        var position = Vector3.Lerp(corners[1], rect.Transform.Position, .08f);
        return rect.Root!.Camera!.ToScreen(position).AsVector2();
    }

    void WaitForParts() => play.WaitUntil(() => controller.buildACarSelectionPanel.IsActive).Wait(.8f);

    void BuildDreamCar()
    {
        ChoosePart(part => part == Customer.carBaseDreamComponent);
        ChoosePart(part => part == Customer.carTopDreamComponent);
        play.WaitUntil(() => controller.IsBuildComplete).Wait(.2f);
    }

    void ChooseFirstPart() => ChoosePart(static _ => true);
    static bool IsSmallBase(BuildACarCarComponent part) => part.Get<ComponentType_Base>()?.baseType == CarSelector.BaseType.Small;

    /// <summary>Taps the first slot of the parts panel whose car part matches a condition.</summary>
    void ChoosePart(Func<BuildACarCarComponent, bool> matches)
    {
        WaitForParts();
        play.Tap(Slots.First(slot => matches(slot.CarComponentPrefab)).Name).Wait(.6f);
    }
}
