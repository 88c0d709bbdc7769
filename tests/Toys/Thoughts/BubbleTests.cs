using Toybox.Toys.Thoughts;

namespace Toybox.Toys.Tests.Thoughts;

public class BubbleTests
{
    static readonly Vector2 corner = new(30, 30);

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
        // Time in which a picture appears, is visible and starts to fade out.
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
