namespace Mobbi.UnderTheSea.Tests;

public sealed class PhotosTests
{
    readonly PlaySession play = Sea.ArriveAt("Photos");

    static SnapHappySeaController Photos => SnapHappySeaController.Instance;

    [Fact]
    public void Without_a_visitor_the_diver_shows_another_picture()
    {
        Photos.OnTransitionAway();
        play.Tap("Diver").Run(1);
        Assert.Equal(1, Photos.snapHappyDiver.PhotoCheck());
    }

    [Fact]
    public void A_block_of_food_rises_when_its_finger_is_lifted_though_another_finger_is_at_the_box()
    {
        MeetTheWhale();
        int pointerId = play.Press("Food box");
        play.Move(pointerId, new Vector2(.3f, .3f) * Screen.Size);
        var block = Scenes.FindAll<FeedingBlock>().Single();
        int other = play.Press("Food box");
        play.Move(other, new Vector2(.7f, .3f) * Screen.Size).Release(pointerId);
        float depth = block.Transform.Position.Y;
        play.Run(1);
        Assert.InRange(block.Transform.Position.Y, depth + .5f, depth + 1);
    }

    [Fact]
    public void The_whale_waits_for_a_block_however_long_it_is_on_its_way()
    {
        var whale = MeetTheWhale();
        int pointerId = play.Press("Food box");
        play.Move(pointerId, Sea.PixelOf(whale.mouthPoint.Position.Add(x: -3)), .5f).Run(2 * Photos.cameoChangeTime);
        Assert.True(whale is { IsFree: true } && whale == Photos.AdultWhaleCameoRef);

        play.Release(pointerId).Run(1.2f * Photos.cameoChangeTime);
        Assert.NotSame(whale, Photos.AdultWhaleCameoRef);
    }

    [Fact]
    public void A_whale_that_has_been_told_to_go_is_not_kept_by_play()
    {
        var whale = MeetTheWhale();
        whale.ForceExit();
        play.Tap(Sea.PixelOf(whale.Transform.Position)).Run(1.25f * Photos.cameoChangeTime);
        Assert.NotSame(whale, Photos.AdultWhaleCameoRef);
    }

    [Fact]
    public void The_visitor_is_there_until_the_view_has_left_him()
    {
        var whale = MeetTheWhale();
        play.Tap("Right arrow").Run(.2f);
        Assert.True(whale.IsAlive());
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2.6f)]
    public void A_whale_that_is_tapped_at_the_edge_of_the_picture_swims_back_all_the_same(float after)
    {
        var whale = MeetTheWhale();
        play.Run(2);
        int pointerId = play.Press(Sea.PixelOf(whale.Transform.Position));
        play.Move(pointerId, new Vector2(.98f, .4f) * Screen.Size, .5f).Release(pointerId).Run(after);
        float away = MathF.Abs(whale.Transform.Position.X);
        whale.OnTap(new());
        play.RunUntil(() => whale.IsFree && MathF.Abs(whale.Transform.Position.X) < away - 2);
    }

    [Fact]
    public void A_bubble_that_pops_pushes_those_of_its_own_maker()
    {
        var makers = Scenes.FindAll<UTSBubblePresent>();
        var own = makers.Find(static maker => maker is TreasureChestBubbles)!;
        var other = makers.Find(static maker => maker is BelchBubbles)!;
        Vector3 position = new(0, -3, -2);
        foreach (var maker in (UTSBubblePresent[])[own, other])
            for (int i = 0; i < 2; i++) maker.squirter.EmitBubble(default, position.Add(x: i));

        own.squirter.Bubbles[0].Burst();

        Assert.Equal((true, default), (own.squirter.Bubbles[1].Velocity.X > 1, other.squirter.Bubbles[1].Velocity));
    }

    [Fact]
    public void However_often_a_kelp_is_plucked_its_tone_can_be_played()
    {
        var kelp = play.Find<SeaweedController>("Musical seaweed");
        for (int i = 0; i < 12; i++)
        {
            int pointerId = play.Press("Musical seaweed");
            for (int side = -1; side <= 1; side += 2) play.Move(pointerId,
                Sea.PixelOf(kelp.Transform.Position.Add(x: 4 * side, y: 2)), .4f);
            play.Release(pointerId).Run(.2f);
            Assert.InRange(kelp.dragAudioSource.Pitch, .5f, Sound.MaxPitch);
        }
    }

    AdultWhaleCameo MeetTheWhale()
    {
        Photos.validAnimalChoices = [.. Enumerable.Repeat(SnapHappySeaController.AnimalChoice.AdultWhale, 4)];
        Photos.OnTransitionIn();
        var whale = Photos.AdultWhaleCameoRef!;
        play.Run(2).RunUntil(() => whale.IsFree);
        return whale;
    }
}
