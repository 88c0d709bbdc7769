namespace Mobbi.PlayHouse.Tests;

public sealed class CookingTests : KitchenFixture
{
    [Fact]
    public void Taps_on_a_child_make_it_fetch_and_wash_and_serve_food()
    {
        var child = room.KitchenCharacters[0];
        var sink = TestHouse.Find<SinkActivity>();

        TapChildAndWait();
        var food = child.Food!;

        TapChildAndWait();
        Assert.Equal(food, sink.Food);
        Assert.True(food.IsReadyToServe);
        Assert.DoesNotContain(sink.faucets, faucet => faucet.IsFlowing);

        TapChildAndWait();
        TapChildAndWait();
        Assert.Equal(food, room.dinnerTableActivity.Food);

        void TapChildAndWait()
        {
            child.OnTap(new());
            play.WaitUntil(() => !child.IsBusy);
        }
    }

    [Fact]
    public void Food_that_rests_at_the_edge_of_a_cooks_reach_stays_in_the_raised_hands()
    {
        play.Wait(6);
        var cook = FindStandingCook();
        var food = TestHouse.Find<CupboardActivity>().Food!;
        var hands = Camera.Main!.ToScreen(ItemHolderExtensions.GetReachPoint(cook.SnapRefTransform, cook.Transform)).AsVector2();
        // From here, only the lowered hands are within reach.
        play.Touch(food.Name).MoveTo(hands + new Vector2(.11f * Screen.Height, 0)).Wait(1);

        var position = food.Transform.Position;
        for (int i = 0; i < 20; i++)
        {
            play.Wait(.05f);
            Assert.InRange(Vector3.Distance(position, food.Transform.Position), 0, .1f);
        }
    }

    [Fact]
    public void Quick_taps_on_the_pot_do_not_delay_the_food()
    {
        const int MaxTaps = 25;
        var pot = TestHouse.Find<CookerActivity>().rotationGimbal;
        var food = TestHouse.Find<CupboardActivity>().Food!;
        FindStandingCook().Take(food);

        for (int tap = 0; tap < MaxTaps && !food.IsReadyToServe; tap++) play.TapQuickly(pot.Position.Add(y: .2f), taps: 1);

        Assert.True(food.IsReadyToServe);
    }

    [Fact]
    public void Quick_taps_on_a_child_do_not_stop_it_from_washing_food()
    {
        var child = room.KitchenCharacters[0];
        var sink = TestHouse.Find<SinkActivity>();
        var food = TestHouse.Find<CupboardActivity>().Food!;
        child.Take(food);
        child.GoToActivity(sink);
        play.WaitUntil(() => sink.Food == food);

        play.TapQuickly(child.Transform.Position.Add(y: .7f), taps: 17);

        Assert.True(food.IsReadyToServe);
    }

    [Fact]
    public void A_cook_who_serves_food_gets_past_the_waiting_children_at_once()
    {
        var cook = FindStandingCook();
        cook.Take(TestHouse.Find<CupboardActivity>().Food!);

        cook.ServeFood();

        play.WaitUntil(() => room.dinnerTableActivity.Food is not null, timeout: 6);
    }

    [Fact]
    public void A_dropped_figure_does_not_block_a_cook_who_fetches_food()
    {
        var child = room.KitchenCharacters[1];
        var cook = room.KitchenCharacters[3];
        GoToTable();
        play.Carry(child, new(5.3f, 0, child.zPos)).Wait(1.5f);
        play.Carry(cook, new(8.2f, 0, cook.zPos)).Tap("Fridge door").Wait(2.5f);

        cook.GoToActivity(TestHouse.Find<FridgeActivity>());

        play.WaitUntil(() => cook.Food is not null, timeout: 8);
    }

    [Fact]
    public void At_the_table_taps_alone_get_food_baked_and_served_and_the_baker_stays_on_the_screen()
    {
        const int MaxTaps = 5;
        var table = room.dinnerTableActivity;
        var baker = room.KitchenCharacters[2];
        GoToTable();

        for (int tap = 0; tap < MaxTaps && table.Food is null; tap++)
        {
            play.Tap(baker.Transform.Position.Add(y: .9f)).Wait(7);
            Assert.True(baker.IsVisible);
        }

        Assert.True(table.Food is { IsReadyToServe: true });
    }
}
