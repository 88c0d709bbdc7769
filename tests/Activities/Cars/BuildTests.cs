namespace Mobbi.Cars.Tests;

public sealed class BuildTests
{
    [Fact]
    public void A_car_with_another_base_than_the_customer_wished_for_drives_off_all_the_same()
    {
        var (play, yard) = Open();
        Take(play, yard, static (slot, customer) => slot.CarComponentPrefab != customer.carBaseDreamComponent
            && slot.CarComponentPrefab.Name != "Base Small");
        Assert.DoesNotContain(Slots(yard), slot => slot.CarComponentPrefab == Customer(yard).carTopDreamComponent);
        Take(play, yard, static (_, _) => true);
        play.WaitUntil(() => yard.IsBuildComplete);
        Assert.Equal(Customer(yard).driverType, CarSelector.GetPlayerDefinedCar().Driver);
        play.WaitUntil(static () => !IsHere);
    }

    [Fact]
    public void A_small_base_is_offered_small_tops_only()
    {
        var (play, yard) = Open();
        Take(play, yard, static (slot, _) => slot.CarComponentPrefab.Get<ComponentType_Base>()!.baseType == CarSelector.BaseType.Small);
        Assert.All(Slots(yard), static slot => Assert.True(CarTops.All[slot.CarComponentPrefab.Get<ComponentType_Top>()!.topType].IsSmall));
    }

    [Fact]
    public void Customers_enter_their_cars_even_while_the_full_row_dances()
    {
        var (play, yard) = Open();
        for (int i = 0; i < 4; i++)
        {
            BuildDream(play, yard);
            play.WaitUntil(static () => !IsHere, atMost: 60).Wait(3).Tap("Left arrow").WaitUntil(static () => IsHere);
        }
    }

    [Fact]
    public void A_customer_held_while_his_car_leaves_runs_after_it()
    {
        var (play, yard) = Open();
        BuildDream(play, yard);
        var customer = Customer(yard);
        int pointerId = play.Press(customer.Name);
        play.Move(pointerId, Screen.Size * new Vector2(.3f, .7f));
        yard.ActiveBaseCarComponent!.ExitScene(0);
        play.WaitUntil(() => !yard.IsCustomer(customer));
        Assert.True(customer.IsDragged);
        play.Release(pointerId).WaitUntil(() => !customer.IsAlive);
    }

    [Fact]
    public void A_car_thrown_off_the_screen_leaves_without_its_customer_and_the_next_customer_arrives()
    {
        var (play, yard) = Open();
        Take(play, yard, static (slot, customer) => slot.CarComponentPrefab != customer.carBaseDreamComponent);
        Take(play, yard, static (_, _) => true);
        var customer = Customer(yard);
        int pointerId = play.Press(yard.ActiveBaseCarComponent!.Name);
        play.Move(pointerId, Screen.Size * new Vector2(.68f, .25f), seconds: .1f).Release(pointerId);
        Assert.True(yard.ActiveBaseCarComponent.IsExiting);
        play.WaitUntil(() => !customer.IsAlive);
        play.WaitUntil(static () => !IsHere).Wait(2).Tap("Left arrow").WaitUntil(static () => IsHere)
            .WaitUntil(() => yard.buildACarSelectionPanel.IsActive);
    }

    [Fact]
    public void Rapid_taps_do_not_choose_parts_that_are_not_visible_yet()
    {
        var (play, yard) = Open();
        play.WaitUntil(() => yard.buildACarSelectionPanel.IsActive).Wait(.8f);
        var position = play.GetTouchPoint(Slots(yard)[0].Name);
        for (int i = 0; i < 6; i++) play.Tap(position).Wait(.2f);
        Assert.NotNull(yard.ActiveBaseCarComponent);
        Assert.Null(yard.ActiveTopCarComponent);
        play.Wait(.5f).Tap(position);
        Assert.NotNull(yard.ActiveTopCarComponent);
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(960, 720)]
    public void Parts_can_be_dragged_from_the_farthest_corner_of_the_board_straight_to_the_car(int width, int height)
    {
        var (play, yard) = Open();
        Screen.Resize(width, height);
        play.WaitUntil(() => yard.buildACarSelectionPanel.IsActive).Wait(.8f);
        var slot = Slots(yard)[0].Object.Get<UiRect>()!;
        var corners = new Vector3[4];
        slot.GetCorners(corners);
        var corner = slot.Root!.Camera!.ToScreen(Vector3.Lerp(corners[1], slot.Transform.Position, .08f)).AsVector2();
        var pad = yard.Object.Scene.MainCamera!.ToScreen(yard.carBuildingPosition.Position).AsVector2();

        // A drag along the board does not remove the part.
        Pull(corner with { Y = pad.Y });
        Assert.Null(yard.ActiveBaseCarComponent);
        Pull(pad);
        Assert.NotNull(yard.ActiveBaseCarComponent);
        // After a drag, the next part can be taken without a delay.
        Pull(pad);
        Assert.NotNull(yard.ActiveTopCarComponent);
        play.WaitUntil(() => yard.IsBuildComplete);

        void Pull(Vector2 to)
        {
            int pointerId = play.Press(corner);
            play.Move(pointerId, to, seconds: .5f).Release(pointerId);
        }
    }

    [Fact]
    public void A_passing_driver_faces_the_player_when_her_car_is_tapped()
    {
        var (play, yard) = Open();
        var car = yard.invitationPlayCar;
        play.WaitUntil(() => car.Transform.Position.X > -3).Tap(car.carGroup.Name).Wait(.5f);
        Assert.InRange(car.RequireInChildren<MobbiCharacterHead>().neckSegments[0].Forward.Z, -1, -.4f);
    }

    static bool IsHere => SubSceneSession.Current is { HasArrived: true } session && session.Object.Scene.Name == "Cars/Build";

    static (PlaySession, BuildACarController) Open()
    {
        CarsSet.Register();
        var play = PlaySession.Open(PlaySet.GetEntryScene("Cars/Build")).WaitUntil(static () => IsHere);
        return (play, BuildACarController.Instance!);
    }

    static BuildACarCustomer Customer(BuildACarController yard) => yard.Object.Scene.FindAll<BuildACarCustomer>().First(yard.IsCustomer);

    static BuildACarUIElement[] Slots(BuildACarController yard) => yard.buildACarSelectionPanel.menuOptions;

    static void BuildDream(PlaySession play, BuildACarController yard)
    {
        Take(play, yard, static (slot, customer) => slot.CarComponentPrefab == customer.carBaseDreamComponent);
        Take(play, yard, static (slot, customer) => slot.CarComponentPrefab == customer.carTopDreamComponent);
        play.WaitUntil(() => yard.IsBuildComplete).Wait(.2f);
    }

    static void Take(PlaySession play, BuildACarController yard, Func<BuildACarUIElement, BuildACarCustomer, bool> matches)
    {
        play.WaitUntil(() => yard.buildACarSelectionPanel.IsActive).Wait(.8f);
        play.Tap(Slots(yard).First(slot => matches(slot, Customer(yard))).Name).Wait(.6f);
    }
}
