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
        play.Wait(.5f).Tap(PixelOf(Wish));
        Assert.True(Wish.IsShown);
        play.Wait(.5f).Tap(PixelOf(Wish)).Wait(4);
        Assert.Equal(1, pops);

        Wish.Show(ParticleArt.Ring);
        play.Wait(2.9f);
        Assert.True(Wish.IsGrown);
        play.Wait(.2f);
        Assert.Equal(2, pops);
    }

    [Fact]
    public void A_pop_in_the_middle_of_the_reveal_ends_it()
    {
        var reveal = Wish.Reveal();
        play.Wait(.25f);
        Wish.Pop();
        play.Wait(1);
        Assert.True(reveal.IsDone);
        Assert.Empty(Wish.Object.GetAllInChildren<SpriteRenderer>());
    }

    [Fact]
    public void The_large_copy_takes_the_place_of_the_small_one_and_never_outlasts_it()
    {
        var large = Wish.largeCopy!;
        Wish.Show(ParticleArt.Ring);
        play.Wait(1).Tap(PixelOf(Wish)).Tap(corner).Wait(1);
        Assert.True(large.IsOpen);
        Assert.Empty(Wish.Object.GetAllInChildren<SpriteRenderer>());
        play.Tap(corner).Wait(.6f);
        Assert.False(large.IsOpen);

        play.Tap(PixelOf(Wish));
        Assert.True(large.IsFlying);
        Wish.Pop();
        play.Wait(1);
        Assert.Empty(large.Object.GetAllInChildren<UiImage>());
        Assert.Empty(Wish.Object.GetAllInChildren<SpriteRenderer>());
    }

    [Fact]
    public void A_dream_goes_through_its_pictures_by_time_and_by_taps_and_begins_anew_after_waking()
    {
        var dream = play.Find<DreamBubble>("Dream");
        var seen = new List<int>();
        dream.Changing += seen.Add;
        dream.Dream();
        play.Wait(5).Tap(PixelOf(dream)).Tap(PixelOf(dream)).Wait(8);
        Assert.Equal([0, 1], seen);
        play.Wait(1.2f);
        Assert.True(dream.IsCycling);
        dream.Pop();
        dream.Dream();
        play.Wait(8);
        Assert.Equal([0, 1, 2, 0], seen);
        Assert.Same(dream.dreamImages[0], dream.Picture);
    }

    static Vector2 PixelOf(PictureBubble bubble) => Camera.Main!.ToScreen(bubble.Content.Position).AsVector2();

    sealed class Thinkers : Scene
    {
        protected override void Build()
        {
            Add<Camera>(new(0, 2, -24));
            Add("Wish", new(-5, 0, 0)).AddThoughtBubble<PictureBubble>().AddLargeCopy<LargeBubble>();
            Add("Dream").AddThoughtBubble<DreamBubble>().dreamImages = [ParticleArt.Ring, ParticleArt.Glow, ParticleArt.Bubble];
        }
    }
}
