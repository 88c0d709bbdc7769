using Toybox.Toys.Thoughts;

namespace Toybox.Toys.Tests.Thoughts;

public sealed class LargeBubbleTests
{
    static readonly Vector2 corner = new(30, 30);

    readonly PlaySession play = PlaySession.Open<Thinkers>();

    PictureBubble Wish => play.Find<PictureBubble>("Wish");

    [Fact]
    public void Large_copy_replaces_the_small_bubble_and_closes_with_it()
    {
        var large = Wish.largeCopy!;
        Wish.Show(ParticleArt.Ring);
        play.Wait(1).Tap(Wish.Content.Position).Tap(corner).Wait(1);
        Assert.True(large.IsOpen);
        Assert.Empty(Wish.Object.GetAllInChildren<SpriteRenderer>());

        play.Tap(corner).Wait(.6f);
        Assert.False(large.IsOpen);

        play.Tap(Wish.Content.Position);
        Assert.True(large.IsFlying);

        Wish.Pop();
        play.Wait(1);
        Assert.Empty(large.Object.GetAllInChildren<UiImage>());
        Assert.Empty(Wish.Object.GetAllInChildren<SpriteRenderer>());
    }
}
