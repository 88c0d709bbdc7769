using Toybox.Toys.Thoughts;

namespace Toybox.Toys.Tests.Thoughts;

public class BubbleTests
{
    static readonly Vector2 corner = new(30, 30);

    readonly PlaySession play = PlaySession.Open<Thinkers>();

    PictureBubble Wish => play.Find<PictureBubble>("Wish");

    [Fact]
    public void It_cannot_be_popped_while_it_grows_and_pops_only_once()
    {
        int pops = 0;
        Wish.popsOnTap = true;
        Wish.lifeTime = 3;
        Wish.Popped += () => pops++;
        Wish.Show(ParticleArt.Ring);
        play.Run(.5f).Tap(PixelOf(Wish));
        Assert.True(Wish.IsShown);
        play.Run(.5f).Tap(PixelOf(Wish)).Run(4);
        Assert.Equal(1, pops);

        Wish.Show(ParticleArt.Ring);
        play.Run(2.9f);
        Assert.True(Wish.IsGrown);
        play.Run(.2f);
        Assert.Equal(2, pops);
    }

    [Fact]
    public void A_pop_in_the_middle_of_the_reveal_ends_it()
    {
        var reveal = Wish.Reveal();
        play.Run(.25f);
        Wish.Pop();
        play.Run(1);
        Assert.True(reveal.IsDone);
        Assert.Empty(Wish.Object.GetAllBelow<SpriteRenderer>());
    }

    [Fact]
    public void The_large_copy_takes_the_place_of_the_small_one_and_never_outlasts_it()
    {
        var large = Wish.largeCopy!;
        Wish.Show(ParticleArt.Ring);
        play.Run(1).Tap(PixelOf(Wish)).Tap(corner).Run(1);
        Assert.True(large.IsOpen);
        Assert.Empty(Wish.Object.GetAllBelow<SpriteRenderer>());
        play.Tap(corner).Run(.6f);
        Assert.False(large.IsOpen);

        play.Tap(PixelOf(Wish));
        Assert.True(large.IsFlying);
        Wish.Pop();
        play.Run(1);
        Assert.Empty(large.Object.GetAllBelow<UiImage>());
        Assert.Empty(Wish.Object.GetAllBelow<SpriteRenderer>());
    }

    [Fact]
    public void A_dream_goes_through_its_pictures_by_time_and_by_taps_and_begins_anew_after_waking()
    {
        var dream = play.Find<DreamBubble>("Dream");
        var seen = new List<int>();
        dream.Changing += seen.Add;
        dream.Dream();
        play.Run(5).Tap(PixelOf(dream)).Tap(PixelOf(dream)).Run(8);
        Assert.Equal([0, 1], seen);
        play.Run(1.2f);
        Assert.True(dream.IsCycling);
        dream.Pop();
        dream.Dream();
        play.Run(8);
        Assert.Equal([0, 1, 2, 0], seen);
        Assert.Same(dream.dreamImages[0], dream.Picture);
    }

    static Vector2 PixelOf(PictureBubble bubble) => Camera.Main!.ToScreen(bubble.Content.Position).AsVector2();

    sealed class Thinkers : Scene
    {
        protected override void Build()
        {
            Add<Camera>(new(0, 2, -24));
            Add("Wish", new(-5, 0, 0)).WithThoughtBubble<PictureBubble>().WithLargeCopy<LargeBubble>();
            Add("Dream").WithThoughtBubble<DreamBubble>().dreamImages = [ParticleArt.Ring, ParticleArt.Glow, ParticleArt.Bubble];
        }
    }
}
