namespace Mobbi.UnderTheSea.Tests;

public sealed class PhotosTests
{
    readonly Play play = Sea.ArriveAt("Photos");

    static SnapHappySeaController Photos => SnapHappySeaController.Instance;

    [Fact]
    public void Without_a_visitor_the_diver_shows_another_picture()
    {
        Photos.OnTransitionAway();
        play.Tap("Diver").Run(1);
        Assert.Equal(1, Photos.Diver.PhotoCheck());
    }

    [Fact]
    public void A_bubble_that_pops_pushes_those_of_its_own_maker()
    {
        var makers = Scenes.FindAll<UTSBubblePresent>();
        var (own, other) = (makers.Find(static maker => maker is TreasureChestBubbles)!, makers.Find(static maker => maker is BelchBubbles)!);
        Vector3 place = new(0, -3, -2);
        foreach (var maker in (UTSBubblePresent[])[own, other])
            for (int i = 0; i < 2; i++) maker.squirter.EmitBubble(default, place.Add(x: i));

        own.squirter.Bubbles[0].Burst();

        Assert.Equal((true, default), (own.squirter.Bubbles[1].Velocity.X > 1, other.squirter.Bubbles[1].Velocity));
    }

    [Fact]
    public void However_often_a_kelp_is_plucked_its_tone_can_be_played()
    {
        var kelp = play.Find<SeaweedController>("Musical seaweed");
        for (int i = 0; i < 12; i++)
        {
            int finger = play.Press("Musical seaweed");
            for (int side = -1; side <= 1; side += 2) play.Move(finger, Sea.SpotOf(kelp.Transform.Position.Add(x: 4 * side, y: 2)), .4f);
            play.Release(finger).Run(.2f);
            Assert.InRange(kelp.dragAudioSource.Pitch, .5f, Sound.HighestPitch);
        }
    }
}
