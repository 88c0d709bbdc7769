namespace Mobbi.MarketFair.Tests;

public sealed class GardenTests
{
    readonly PlaySession play;
    readonly LEGCSceneController controller;

    public GardenTests()
    {
        MarketFairSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("MarketFair/Garden")).Wait(.5f);
        controller = LEGCSceneController.Instance;
    }

    MarketFairTottle Gardener => controller.figs.Find(static fig => fig.Object.IsActive)!;

    [Fact]
    public void A_gardener_who_is_dragged_about_with_a_seed_still_sows_it()
    {
        play.WaitUntil(() => Gardener.Held is not null && Gardener.Transform.Position.X < 6);

        DragGardener();

        Assert.True(controller.plantSequence.IsSeed(Gardener.Held));
        play.WaitUntil(() => controller.IsReadyToGrow);
    }

    [Fact]
    public void A_gardener_who_is_dragged_about_with_a_vegetable_still_carries_it_off()
    {
        play.WaitUntil(() => controller.IsReadyToGrow);
        GrowVegetables();
        var veggie = controller.GrownVeggies[0];
        play.Tap(veggie.Name).WaitUntil(() => veggie.Prop.IsAttached).Wait(.4f);

        DragGardener();

        Assert.True(veggie.Prop.IsAttached);
        play.WaitUntil(() => !controller.GrownVeggies.Contains(veggie));
    }

    [Fact]
    public void Each_stage_of_growth_needs_rain_and_water_and_sun()
    {
        play.WaitUntil(() => controller.IsReadyToGrow);
        var veggie = controller.growSystem.GrowingVeggies[0];
        Action[] care = [veggie.Wet, veggie.Fertilize, veggie.Sun];
        for (int omitted = 0; omitted < care.Length; omitted++)
        {
            for (int i = 0; i < care.Length; i++)
                if (i != omitted) care[i]();
            Assert.False(veggie.SetNextStage());

            care[omitted]();
            Assert.True(veggie.SetNextStage());
        }
        Assert.True(veggie.IsFullyGrown());
    }

    [Fact]
    public void The_rain_cloud_can_pour_again_as_soon_as_it_has_shrunk()
    {
        var cloud = controller.rainBrick;
        play.Tap("Rain cloud").WaitUntil(() => !cloud.IsPouring);

        play.Tap("Rain cloud");

        Assert.True(cloud.IsPouring);
    }

    [Fact]
    public void A_tap_with_a_sliding_finger_makes_the_watering_can_fly_to_the_beds_without_a_leap()
    {
        // Maximum distance that the can covers in one frame, in units.
        const float MaxStep = 1;
        var can = controller.waterBrick.Transform;
        var start = play.GetTouchPoint("Watering can");
        play.Touch(start).MoveTo(start + new Vector2(24, -18), seconds: .1f).Lift();
        Assert.True(controller.waterBrick.IsAutoWatering);

        for (var last = can.Position; !controller.waterBrick.IsWatering; last = can.Position)
        {
            play.Wait(Time.FrameSeconds);
            Assert.InRange(Vector3.Distance(last, can.Position), 0, MaxStep);
        }
    }

    [Fact]
    public void The_watering_can_no_longer_pours_over_the_empty_beds_when_the_player_returns()
    {
        var can = controller.waterBrick;
        var restPosition = can.Transform.Position;
        play.Tap("Watering can").WaitUntil(() => can.IsWatering).Tap("Right arrow").Wait(1.2f);

        play.Tap("Left arrow").Wait(.2f);

        Assert.False(can.IsWatering);
        Assert.Equal(restPosition, can.Transform.Position);
    }

    [Fact]
    public void The_bee_soon_opens_its_eyes_again_after_many_quick_taps()
    {
        var face = play.Find<VeggieExpression>("Bee");
        for (int i = 0; i < 10; i++) play.Tap("Bee").Wait(.1f);
        Assert.Equal(VeggieExpression.SmilingX, face.faceExpressionTracker.LocalPosition);

        play.Wait(2.5f);

        Assert.Equal(face.DefaultExpression, face.faceExpressionTracker.LocalPosition);
    }

    void DragGardener() => play.Drag(Gardener.Name, Gardener.Transform.Position.Add(x: -1.5f, y: 1)).Wait(.1f);

    void GrowVegetables()
    {
        while (controller.GrownVeggies.Count == 0)
            play.Tap("Rain cloud").Wait(3).Tap("Watering can").Wait(5).Tap("Sun").Wait(2);
        play.WaitUntil(() => Gardener is { IsIdle: true, IsBusy: false }).Wait(3).WaitUntil(() => Gardener.IsIdle);
    }
}
