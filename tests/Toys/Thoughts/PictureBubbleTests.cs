using Toybox.Toys.Thoughts;

namespace Toybox.Toys.Tests.Thoughts;

public sealed class PictureBubbleTests
{
    readonly PlaySession play = PlaySession.Open<Thinkers>();

    PictureBubble Wish => play.Find<PictureBubble>("Wish");

    [Fact]
    public void Bubble_pops_once_and_not_while_it_grows()
    {
        int pops = 0;
        Wish.popsOnTap = true;
        Wish.lifeTime = 3;
        Wish.Popped += () => pops++;
        Wish.Show(ParticleArt.Ring);
        play.Wait(.5f).Tap(Wish.Content.Position);
        Assert.True(Wish.IsShown);

        play.Wait(.5f).Tap(Wish.Content.Position).Wait(4);
        Assert.Equal(1, pops);

        Wish.Show(ParticleArt.Ring);
        play.Wait(2.9f);
        Assert.True(Wish.IsFullyOpen);

        play.Wait(.2f);
        Assert.Equal(2, pops);
    }

    [Fact]
    public void Popping_a_bubble_ends_its_reveal()
    {
        var reveal = Wish.Reveal();
        play.Wait(.25f);
        Wish.Pop();
        play.Wait(1);
        Assert.True(reveal.IsDone);
        Assert.Empty(Wish.Object.GetAllInChildren<SpriteRenderer>());
    }
}
