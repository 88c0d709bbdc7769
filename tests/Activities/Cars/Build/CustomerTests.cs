namespace Mobbi.Cars.Tests;

public sealed class CustomerTests : WorkshopFixture
{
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
        play.WaitUntil(() => !controller.IsActiveCustomer(customer));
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
    public void A_passing_driver_faces_the_player_when_her_car_is_tapped()
    {
        var car = controller.invitationPlayCar;
        play.WaitUntil(() => car.Transform.Position.X > -3).Tap(car.carGroup.Name).Wait(.5f);
        Assert.InRange(car.RequireInChildren<MobbiCharacterHead>().neckSegments[0].Forward.Z, -1, -.4f);
    }
}
