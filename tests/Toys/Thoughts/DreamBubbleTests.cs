using Toybox.Toys.Thoughts;

namespace Toybox.Toys.Tests.Thoughts;

public sealed class DreamBubbleTests
{
    readonly PlaySession play = PlaySession.Open<Thinkers>();

    [Fact]
    public void Tap_changes_the_picture_of_a_dream_once()
    {
        var dream = play.Find<DreamBubble>("Dream");
        var pictures = new List<int>();
        dream.Changing += pictures.Add;
        dream.Dream();
        play.Wait(5);
        Assert.Equal([0], pictures);

        // The second tap comes while the picture is changing.
        play.Tap(dream.Content.Position).Tap(dream.Content.Position).Wait(8);
        Assert.Equal([0, 1], pictures);
    }

    [Fact]
    public void Dream_changes_its_picture_after_some_time_and_starts_again_after_it_was_popped()
    {
        // Time until the dream changes to its next picture, in seconds.
        float interval = 1.5f + play.Find<DreamBubble>("Dream").pictureSeconds;
        var dream = play.Find<DreamBubble>("Dream");
        var pictures = new List<int>();
        dream.Changing += pictures.Add;
        dream.Dream();
        play.Wait(interval);
        Assert.Equal([0, 1], pictures);
        Assert.True(dream.IsCycling);

        dream.Pop();
        dream.Dream();
        play.Wait(8);
        Assert.Equal([0, 1, 0], pictures);
        Assert.Same(dream.dreamImages[0], dream.Picture);
    }
}
