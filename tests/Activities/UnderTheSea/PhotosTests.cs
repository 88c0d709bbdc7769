namespace Mobbi.UnderTheSea.Tests;

public sealed class PhotosTests
{
    readonly PlaySession play = SeaTestScene.Open("Photos");

    static SnapHappySeaController Photos => SnapHappySeaController.Instance;

    [Fact]
    public void Without_a_visitor_a_tap_on_the_diver_shows_another_photo()
    {
        Photos.OnTransitionAway();

        play.Tap("Diver").Wait(1);

        Assert.Equal(1, Photos.snapHappyDiver.PhotoCheck());
    }

    [Fact]
    public void A_released_block_of_food_rises_even_if_another_finger_holds_the_box()
    {
        WaitForWhale();
        var finger = DragFoodBlock(new Vector2(.3f, .3f) * Screen.Size);
        var block = Scenes.FindAll<FeedingBlock>().Single();
        DragFoodBlock(new Vector2(.7f, .3f) * Screen.Size);

        finger.Lift();
        float releasedY = block.Transform.Position.Y;
        play.Wait(1);

        Assert.InRange(block.Transform.Position.Y, releasedY + .5f, releasedY + 1);
    }

    [Fact]
    public void The_whale_stays_for_as_long_as_a_block_of_food_is_dragged()
    {
        var whale = WaitForWhale();

        var finger = DragFoodBlock(SeaTestScene.GetPixel(whale.mouthPoint.Position.Add(x: -3)));
        play.Wait(2 * Photos.cameoChangeTime);
        Assert.True(whale.IsAvailable);
        Assert.Same(whale, Photos.AdultWhaleCameoRef);

        finger.Lift().Wait(1.2f * Photos.cameoChangeTime);
        Assert.NotSame(whale, Photos.AdultWhaleCameoRef);
    }

    [Fact]
    public void Taps_do_not_keep_a_whale_that_has_been_told_to_leave()
    {
        var whale = WaitForWhale();
        whale.ForceExit();

        play.Tap(whale.Transform.Position).Wait(1.25f * Photos.cameoChangeTime);

        Assert.NotSame(whale, Photos.AdultWhaleCameoRef);
    }

    [Fact]
    public void A_whale_stays_while_the_scene_changes()
    {
        var whale = WaitForWhale();

        play.Tap("Right arrow").Wait(.2f);

        Assert.True(whale.IsAlive());
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2.6f)]
    public void A_whale_that_is_tapped_at_the_edge_of_the_picture_still_swims_back(float delay)
    {
        var whale = WaitForWhale();
        play.Wait(2);
        play.Touch(whale.Transform.Position).MoveTo(new Vector2(.98f, .4f) * Screen.Size, seconds: .5f).Lift()
            .Wait(delay);
        float distanceFromCentre = MathF.Abs(whale.Transform.Position.X);

        whale.OnTap(new());

        play.WaitUntil(() => whale.IsAvailable && MathF.Abs(whale.Transform.Position.X) < distanceFromCentre - 2);
    }

    [Fact]
    public void The_diver_stays_upright_while_the_camera_is_zoomed_in_on_an_animal()
    {
        Photos.OnTransitionAway();
        Photos.cameoChangeTime = float.PositiveInfinity;
        Photos.ZoomFocus(new(-5, -5, 4), distance: 10, duration: 12);

        for (int i = 0; i < 12; i++)
        {
            play.Wait(1);
            Assert.True(Photos.snapHappyDiver.Transform.Up.Y > .9f);
        }
    }

    [Fact]
    public void The_bossy_fish_never_hides_behind_the_diver()
    {
        const int Visits = 8;
        Photos.validAnimalChoices = [.. Enumerable.Repeat(SnapHappySeaController.AnimalChoice.BossyFish, 4)];
        Photos.OnTransitionIn();
        var diver = Photos.snapHappyDiver;
        diver.SwimAway();
        for (int i = 0; i < Visits; i++)
        {
            var fish = Photos.BossyFishCameoRef!;
            play.WaitUntil(() => fish.IsHiding && fish.CanExit);
            float distance = SeaTestScene.GetPixel(fish.Transform.Position).X - SeaTestScene.GetPixel(diver.Transform.Position).X;
            Assert.True(MathF.Abs(distance) > .1f * Screen.Width);
            play.WaitUntil(() => fish != Photos.BossyFishCameoRef);
        }
    }

    [Fact]
    public void The_bossy_fish_darts_past_the_diver_instead_of_through_her()
    {
        const int Darts = 12;
        const float MinDistance = 2;
        Photos.validAnimalChoices = [.. Enumerable.Repeat(SnapHappySeaController.AnimalChoice.BossyFish, 4)];
        Photos.OnTransitionIn();
        for (int i = 0; i < Darts; i++)
        {
            var fish = Photos.BossyFishCameoRef!;
            if (fish.CanExit) play.Tap(fish.Transform.Position);
            for (int frame = 0; frame < 60; frame++)
            {
                play.Wait(1 / 60f);
                Assert.True(Vector3.Distance(fish.Transform.Position, Photos.snapHappyDiver.Transform.Position) > MinDistance);
            }
        }
    }

    [Fact]
    public void The_hidden_bossy_fish_comes_out_even_if_it_is_tapped_again_and_again()
    {
        const int Taps = 15;
        Photos.validAnimalChoices = [.. Enumerable.Repeat(SnapHappySeaController.AnimalChoice.BossyFish, 4)];
        Photos.OnTransitionIn();
        var fish = Photos.BossyFishCameoRef!;
        play.WaitUntil(() => fish.IsHiding && fish.CanExit);

        for (int i = 0; i < Taps && fish.IsHiding; i++) play.Tap(fish.Transform.Position).Wait(.1f);

        Assert.False(fish.IsHiding);
    }

    [Fact]
    public void A_popping_bubble_pushes_only_bubbles_from_the_same_source()
    {
        var sources = Scenes.FindAll<UTSBubblePresent>();
        var chestBubbles = sources.Find(static source => source is TreasureChestBubbles)!;
        var whaleBubbles = sources.Find(static source => source is BelchBubbles)!;
        EmitTwoBubbles(chestBubbles);
        EmitTwoBubbles(whaleBubbles);

        chestBubbles.squirter.Bubbles[0].Burst();

        Assert.True(chestBubbles.squirter.Bubbles[1].Velocity.X > 1);
        Assert.Equal(default, whaleBubbles.squirter.Bubbles[1].Velocity);

        static void EmitTwoBubbles(UTSBubblePresent source)
        {
            Vector3 position = new(0, -3, -2);
            source.squirter.EmitBubble(default, position);
            source.squirter.EmitBubble(default, position.Add(x: 1));
        }
    }

    [Fact]
    public void Bubbles_rise_from_the_open_chest_while_it_is_tapped_rapidly()
    {
        var bubbles = play.Find<TreasureChestBubbles>("Bubble chest").squirter.Bubbles;
        play.Tap("Bubble chest").WaitUntil(() => bubbles.Any(static bubble => bubble.Object.IsActive))
            .WaitUntil(() => !bubbles.Any(static bubble => bubble.Object.IsActive), timeout: 60);

        for (int i = 0; i < 10; i++) play.Hold("Bubble chest", .08f).Wait(.08f);

        Assert.Contains(bubbles, static bubble => bubble.Object.IsActive);
    }

    [Fact]
    public void The_tone_of_the_seaweed_stays_in_the_playable_range_after_many_plucks()
    {
        var kelp = play.Find<SeaweedController>("Musical seaweed");
        for (int i = 0; i < 12; i++)
        {
            Pluck(kelp);
            Assert.InRange(kelp.dragAudioSource.Pitch, .5f, Sound.MaxPitch);
        }
    }

    /// <summary>Plucks the seaweed: bends it to the left and to the right, and releases it.</summary>
    void Pluck(SeaweedController kelp)
    {
        var finger = play.Touch("Musical seaweed");
        foreach (int side in (int[])[-1, 1])
            finger.MoveTo(kelp.Transform.Position.Add(x: 4 * side, y: 2), seconds: .4f);
        finger.Lift().Wait(.2f);
    }

    /// <summary>Drags a food block for the whale out of its box, and returns the finger, which still holds it.</summary>
    TestFinger DragFoodBlock(Vector2 destination) => play.Touch("Food box").MoveTo(destination);

    /// <summary>Makes the adult whale visit, and waits until it responds to touches.</summary>
    AdultWhaleCameo WaitForWhale()
    {
        Photos.validAnimalChoices = [.. Enumerable.Repeat(SnapHappySeaController.AnimalChoice.AdultWhale, 4)];
        Photos.OnTransitionIn();
        var whale = Photos.AdultWhaleCameoRef!;
        play.Wait(2).WaitUntil(() => whale.IsAvailable);
        return whale;
    }
}
