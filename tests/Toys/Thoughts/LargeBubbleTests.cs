using Toybox.Toys.Thoughts;

namespace Toybox.Toys.Tests.Thoughts;

public sealed class LargeBubbleTests
{
    static readonly Vector2 corner = new(30, 30);

    readonly PlaySession play = PlaySession.Open<Thinkers>();

    PictureBubble Wish => play.Find<PictureBubble>("Wish");

    LargeBubble LargeCopy => Wish.largeCopy!;

    [Fact]
    public void Large_copy_replaces_the_small_bubble()
    {
        ShowLargeCopy();

        Assert.True(LargeCopy.IsOpen);
        Assert.Empty(Wish.Object.GetAllInChildren<SpriteRenderer>());
    }

    [Fact]
    public void Tap_beside_the_large_copy_closes_it()
    {
        ShowLargeCopy();

        play.Tap(corner).Wait(.6f);

        Assert.False(LargeCopy.IsOpen);
    }

    [Fact]
    public void Large_copy_that_is_still_growing_closes_with_its_bubble()
    {
        ShowLargeCopy();
        play.Tap(corner).Wait(.6f).Tap(Wish.Content.Position);
        Assert.True(LargeCopy.IsFlying);

        Wish.Pop();
        play.Wait(1);

        Assert.Empty(LargeCopy.Object.GetAllInChildren<UiImage>());
        Assert.Empty(Wish.Object.GetAllInChildren<SpriteRenderer>());
    }

    // Shows a thought, and taps it to enlarge it. The tap in the corner comes too early to close the large copy.
    void ShowLargeCopy()
    {
        Wish.Show(ParticleArt.Ring);
        play.Wait(1).Tap(Wish.Content.Position).Tap(corner).Wait(1);
    }
}
