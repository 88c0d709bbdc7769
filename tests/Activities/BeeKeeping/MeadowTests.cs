namespace Mobbi.BeeKeeping.Tests;

public sealed class MeadowTests
{
    const float MeadowCentreX = 4;

    readonly PlaySession play;
    readonly SceneController_BFLY meadow;

    public MeadowTests()
    {
        BeeKeepingSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("BeeKeeping/Meadow")).Wait(2);
        meadow = SceneController_BFLY.Instance;
    }

    BeeKeepingBee_BFLY Bee => meadow.bee;

    Flower_BFLY NearestFlowerWithPollen => meadow.flowers.Where(static flower => flower.HasPollen)
        .MinBy(static flower => MathF.Abs(flower.Transform.Position.X - MeadowCentreX))!;

    [Fact]
    public void A_progress_bar_hidden_during_a_flash_reappears_in_its_own_colour()
    {
        var bar = Scenes.FindAll<ProgressBar_BFLY>(includeInactive: true).Single();
        var image = bar.Require<UiImage>();
        var originalColour = image.Colour;
        bar.Object.IsActive = true;
        bar.FlashCompleted();
        play.Wait(.3f);

        Assert.NotEqual(originalColour, image.Colour);

        bar.Object.IsActive = false;
        play.Wait(2);

        Assert.Equal(originalColour, image.Colour);
    }

    [Fact]
    public void The_bee_can_be_dragged_again_after_each_flower()
    {
        for (int i = 1; i <= 2; i++)
        {
            var attachPoint = NearestFlowerWithPollen.attachPoint;
            var finger = play.Touch("Bee");
            DragBeeTo(finger, attachPoint);
            finger.Lift().WaitUntil(() => !Bee.IsAttached);
            Assert.Equal(i, meadow.pollen.PollenCount);
        }
    }

    [Fact]
    public void A_bee_released_on_its_way_to_a_flower_flies_on_to_it()
    {
        var attachPoint = NearestFlowerWithPollen.attachPoint;
        play.Touch("Bee").MoveTo(attachPoint.Transform.Position, seconds: .5f).Lift();

        Assert.False(attachPoint.IsOccupiedBy(Bee));

        play.WaitUntil(() => meadow.pollen.PollenCount == 1, timeout: 8);
    }

    [Fact]
    public void The_bee_also_lands_on_a_flower_that_is_tapped_with_a_slipping_finger()
    {
        play.Tap(Screen.Size * new Vector2(.7f, .6f)).Wait(1.5f);
        var flower = Camera.Main!.ToScreen(NearestFlowerWithPollen.attachPoint.Transform.Position).AsVector2();
        play.Touch(flower).MoveTo(flower + new Vector2(.02f * Screen.Height, 0), seconds: .1f).Lift();

        play.WaitUntil(() => meadow.pollen.PollenCount == 1, timeout: 8);
    }

    [Fact]
    public void The_bee_flies_in_front_of_the_flowers()
    {
        play.Tap(Screen.Size * new Vector2(.7f, .6f)).Wait(1.5f);

        Assert.True(Bee.animator.Transform.Position.Z < NearestFlowerWithPollen.petals.Bounds.Min.Z);
    }

    [Fact]
    public void A_second_finger_on_a_flower_does_not_lead_the_dragged_bee_away()
    {
        var sky = Screen.Size * new Vector2(.9f, .75f);
        play.Touch(sky).MoveTo(sky - new Vector2(100, 0));
        var flower = meadow.flowers.MinBy(static flower => MathF.Abs(flower.Transform.Position.X + 3))!;
        float distance = flower.Transform.Position.X;
        play.Tap(flower.attachPoint.Transform.Position).Wait(1);

        Assert.True(flower.Transform.Position.X < distance - 2);
    }

    [Fact]
    public void A_bee_that_is_still_held_when_the_player_leaves_does_not_fly_on_to_a_flower()
    {
        play.Touch("Bee").MoveTo(NearestFlowerWithPollen.attachPoint.Transform.Position, seconds: .5f);
        TransitionSystem.Instance!.TransitionRight();
        play.Wait(8);

        Assert.Equal(0, meadow.pollen.PollenCount);
    }

    [Theory, InlineData("ladybird"), InlineData("Flower"), InlineData("Bees' hive")]
    public void A_drag_that_starts_on_another_object_leads_the_bee_too(string objectName)
    {
        play.Touch(objectName).MoveTo(Screen.Size / 2);

        Assert.True(meadow.beeNavigationController.IsDragging && !Bee.IsAttached);
    }

    [Theory]
    [InlineData(.5f, .03f)]
    [InlineData(.75f, .99f)]
    public void A_tap_near_the_edge_of_the_screen_leads_the_bee_there_and_the_flight_ends(float x, float y)
    {
        play.Tap(Screen.Size * new Vector2(.5f, .75f)).Tap(Screen.Size * new Vector2(x, 1 - y));
        play.WaitUntil(() => !meadow.beeNavigationController.IsTapFlying, timeout: 8);

        Assert.InRange(Bee.Transform.Position.Y, .4f, 4.7f);
    }

    [Fact]
    public void The_meadow_scrolls_endlessly_in_both_directions()
    {
        foreach (int direction in (int[])[5, -5])
            for (int i = 0; i < 3000; i++)
            {
                meadow.MoveSceneX(direction);
                var middles = meadow.chunkReferences.ConvertAll(static chunk => chunk.Position.X);
                Assert.InRange(middles.Min(), -40, -12);
                Assert.InRange(middles.Max(), 12, 40);
            }
    }

    [Fact]
    public void The_progress_bar_keeps_its_own_colour_after_overlapping_flashes()
    {
        var bar = meadow.pollen.progressBar.Object.Require<UiImage>();
        var colour = bar.Colour;
        meadow.pollen.AddPollen(3);
        play.Wait(.5f);

        Assert.NotEqual(colour, bar.Colour);

        meadow.pollen.AddPollen(1);
        play.Wait(2);

        Assert.Equal(colour, bar.Colour);
    }

    [Fact]
    public void Only_delivering_a_full_load_of_pollen_raises_the_goal()
    {
        var pollen = meadow.pollen;
        Assert.Equal(DepositType.None, pollen.TryDepositPollen());

        pollen.AddPollen(2);

        Assert.Equal((DepositType.Small, 3), (pollen.TryDepositPollen(), pollen.Goal));

        foreach (int next in (int[])[5, 7, 7])
        {
            pollen.AddPollen(pollen.Goal);
            Assert.Equal((DepositType.Big, next), (pollen.TryDepositPollen(), pollen.Goal));
        }
    }

    [Fact]
    public void Tapping_a_flower_while_the_bee_is_at_home_shows_a_hint()
    {
        play.Tap(NearestFlowerWithPollen.attachPoint.Transform.Position).Wait(.2f);

        Assert.True(meadow.hintParticles.Object.IsActive);
        Assert.True(meadow.hive.attachPoint.IsOccupiedBy(Bee));
    }

    [Fact]
    public void Tapping_a_flower_does_not_interrupt_the_dance_after_a_delivery()
    {
        Bee.Detach();
        meadow.pollen.AddPollen(meadow.pollen.Goal);
        Bee.AttachToPoint(meadow.hive.attachPoint);

        play.Wait(.5f).Tap(NearestFlowerWithPollen.attachPoint.Transform.Position).Wait(1);

        Assert.False(meadow.beeNavigationController.IsInputActive);
    }

    void DragBeeTo(TestFinger finger, AttachPoint attachPoint)
    {
        for (int moves = 0; moves < 100 && !attachPoint.IsOccupiedBy(Bee); moves++)
            finger.MoveTo(attachPoint.Transform.Position, seconds: .1f);
        Assert.True(attachPoint.IsOccupiedBy(Bee));
    }
}
