namespace Mobbi.FoodFun.Tests;

public sealed class DeliveryTests
{
    readonly PlaySession play = FoodFunTestScene.Open("Delivery");

    static CakeAwayController Game => CakeAwayController.Instance!;

    static CakeAwayUIController OrderSheet => Game.cakeAwayUIController;

    static List<CakeAwayCakeSelection> Slots => [.. Game.cakeUI.cakeSelectionOptions.Where(slot => slot.IsActiveAndEnabled)];

    static CakeAwayCakeSelection CorrectSlot => Slots.Single(slot => slot.AssignedCake == Game.ActiveCustomer!.Order);

    PlaySession TapDriver() => play.Tap(Game.cakeAwayLady, above: 1.5f);

    void CloseOrderSheet() => play.WaitUntil(() => Game.HasMoreCustomers).Tap("Order sheet").Wait(1);

    void DriveToCustomer()
    {
        for (int attempt = 0; attempt < 100 && !Game.IsNewCustomer; attempt++)
        {
            if (OrderSheet is { IsMaximized: true, IsRoundEnding: false }) play.Tap("Order sheet");
            else TapDriver();
            play.Wait(.7f);
        }
        play.WaitUntil(() => Game.IsCakeUIVisible).Wait(3);
    }

    void GiveCorrectCake() => play.Tap(CorrectSlot).WaitUntil(() => Game.IsCakeCollected);

    void ServeNextCustomer()
    {
        DriveToCustomer();
        GiveCorrectCake();
    }

    [Fact]
    public void Rounds_grow_to_five_new_customers_and_each_of_them_has_exactly_one_matching_cake()
    {
        HashSet<string> previousCustomers = [];
        foreach (int size in new[] { 1, 2, 3, 4, 5, 5 })
        {
            HashSet<string> customers = [];
            HashSet<CakeAwayOrder> orders = [];
            for (int customer = 0; customer < size; customer++)
            {
                DriveToCustomer();
                Assert.Equal(size, Slots.DistinctBy(slot => slot.AssignedCake).Count());
                Assert.True(customers.Add(Game.ActiveCustomer!.Name));
                Assert.True(orders.Add(Game.ActiveCustomer.Order));
                GiveCorrectCake();
            }
            Assert.True(OrderSheet.IsRoundEnding);
            Assert.False(customers.Overlaps(previousCustomers));
            previousCustomers = customers;
        }
    }

    [Fact]
    public void A_customer_refuses_a_wrong_cake()
    {
        ServeNextCustomer();
        DriveToCustomer();
        var wrongSlot = Slots.Single(slot => slot != CorrectSlot);

        play.Tap(wrongSlot).Wait(.5f);
        Assert.True(Game.ActiveCustomer!.animator.IsInState("Negative"));

        play.Wait(.5f).Carry(wrongSlot, Game.ActiveCustomer.HoldCakePoint.Position).Wait(1);
        Assert.True(Game.IsNewCustomer);
    }

    [Fact]
    public void The_right_cake_also_flies_to_the_customer_if_the_finger_slips()
    {
        DriveToCustomer();

        play.TapAndSlip(CorrectSlot).Wait(1);

        Assert.True(Game.IsCakeCollected);
    }

    [Fact]
    public void A_served_customer_does_not_vanish_in_full_view_if_the_van_drives_on()
    {
        ServeNextCustomer();
        ServeNextCustomer();
        var customer = Game.ActiveCustomer!;
        play.WaitUntil(() => customer.CurrentWalkSpeed > 0).Wait(2);

        TapDriver();

        bool isInView = true;
        while (customer is { IsAlive: true, IsActiveAndEnabled: true })
        {
            isInView = Camera.Main!.IsInView(customer.Transform.Position.Add(y: 1));
            play.Wait(Time.FrameSeconds);
        }
        Assert.False(isInView);
    }

    [Fact]
    public void A_slot_still_works_after_the_player_drove_off_with_its_cake_uneaten()
    {
        ServeNextCustomer();
        DriveToCustomer();
        var slot = CorrectSlot;
        play.Carry(slot, Game.ActiveCustomer!.HoldCakePoint.Position, holdFor: 0);
        Assert.True(Game.IsCakeCollected);

        DriveToCustomer();
        play.Touch(slot.Transform.Position).MoveTo(Screen.Size * new Vector2(.2f, .3f));

        Assert.Single(Scenes.FindAll<CakeAwayOrder>());
    }

    [Fact]
    public void A_long_press_on_a_customer_also_shows_the_wanted_cake()
    {
        DriveToCustomer();
        var finger = play.Touch(Game.ActiveCustomer!.HoldCakePoint.Position);

        finger.Wait(.6f).Lift().Wait(1);

        Assert.True(Game.bubbleGroup.IsShown);
    }

    [Fact]
    public void The_driver_can_be_pressed_beside_the_open_order_sheet_and_the_sheet_closes_for_the_customer()
    {
        play.WaitUntil(() => Game.HasMoreCustomers).Wait(1);
        TapDriver();
        Assert.True(OrderSheet.IsMaximized);
        Assert.True(Game.cakeAwayVan.IsDriving);

        for (int attempt = 0; attempt < 20 && !Game.IsNewCustomer; attempt++) TapDriver().Wait(.7f);
        Assert.True(Game.IsNewCustomer);
        Assert.False(OrderSheet.IsMaximized);
    }

    [Fact]
    public void The_next_round_starts_even_if_the_order_sheet_is_opened_during_the_stars()
    {
        DriveToCustomer();

        play.Tap(CorrectSlot).Tap("Order sheet");

        AssertSecondRoundStarts();
    }

    [Fact]
    public void The_next_round_starts_even_if_the_player_leaves_during_the_stars()
    {
        DriveToCustomer();

        play.Tap(CorrectSlot).Wait(2).LeaveAndReturn();

        AssertSecondRoundStarts();
    }

    void AssertSecondRoundStarts()
    {
        play.WaitUntil(() => Game is { RoundIndex: 1, HasMoreCustomers: true }, timeout: 15);
        Assert.False(OrderSheet.starCollectableBlocker.IsActive);
    }

    [Fact]
    public void Tapping_a_wheel_brakes_the_van_and_the_driver_can_start_it_again_at_any_time()
    {
        var van = Game.cakeAwayVan;
        var wheel = van.brakeParticleBack.Transform.Parent!;
        CloseOrderSheet();
        TapDriver().Wait(2.5f);
        Assert.True(van.IsDriving);

        play.Tap(wheel).Wait(.3f);
        Assert.False(van.IsDriving);
        Assert.Equal(0, van.VanSpeed);

        TapDriver().Wait(1.5f).Tap(wheel);
        TapDriver().Wait(1);
        Assert.True(van.IsDriving);
    }

    [Fact]
    public void The_van_follows_a_finger_by_up_to_two_units()
    {
        const float MaxOffset = 2;
        var van = Game.cakeAwayVan;

        DragVanToRight();

        Assert.Equal(van.centerPoint.Position.X + MaxOffset, van.Transform.Position.X, .05f);
    }

    [Fact]
    public void A_second_finger_on_a_wheel_does_not_stop_a_dragged_van()
    {
        var van = Game.cakeAwayVan;
        var finger = DragVanToRight();

        play.Tap(van.brakeParticleBack.Transform.Parent!);
        finger.MoveTo(Screen.Size * new Vector2(.2f, .2f)).Wait(.3f);

        Assert.True(van.IsDriving);
        Assert.True(van.Transform.Position.X < van.centerPoint.Position.X);
    }

    [Fact]
    public void A_van_that_is_left_alone_rolls_to_a_stop()
    {
        var van = Game.cakeAwayVan;

        DragVanToRight().Lift().Wait(3.9f);
        Assert.Equal(van.maxSpeed, van.VanSpeed);

        play.Wait(2.3f);
        Assert.False(van.IsDriving);
    }

    TestFinger DragVanToRight()
    {
        ServeNextCustomer();
        CloseOrderSheet();
        return play.Touch(Game.cakeAwayVan.Transform.Position.Add(y: 1.5f))
            .MoveTo(Screen.Size * new Vector2(.85f, .2f), seconds: .2f).Wait(.6f);
    }

    [Fact]
    public void The_rainbow_of_a_boost_stays_when_the_van_is_dragged()
    {
        var van = Game.cakeAwayVan;
        ServeNextCustomer();
        for (int attempt = 0; attempt < 500 && !van.rainbowBoost.IsShown; attempt++)
        {
            if (Game.IsNewCustomer) ServeNextCustomer();
            else TapDriver().Wait(.1f);
        }
        Assert.True(van.rainbowBoost.IsShown);

        play.Touch(van.Transform.Position.Add(x: -1, y: 1.5f)).MoveTo(Screen.Size * new Vector2(.3f, .3f)).Wait(1);

        Assert.True(van.rainbowBoost.VisibleFraction > .3f);
        play.Wait(2);
        Assert.False(van.rainbowBoost.IsShown);
    }

    [Fact]
    public void The_engine_sound_plays_again_when_the_player_returns()
    {
        play.LeaveAndReturn();
        Assert.True(Game.audioAsset.GetAudioSource(CakeAwayVan.VanIdle)!.IsPlaying);
    }
}
