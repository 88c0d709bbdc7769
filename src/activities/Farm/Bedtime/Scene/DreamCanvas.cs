using Toybox.Toys.Thoughts;

namespace Mobbi.Farm;

/// <summary>Extension method that adds the canvas for an animal's dream: a dark overlay, a dream bubble and a star.</summary>
static class DreamCanvas
{
    /// <summary>Adds the dream canvas, which stays hidden until an animal dreams.</summary>
    public static DreamSequence AddDream(this SubScene scene)
    {
        var canvas = scene.Add<UiRoot>(name: "Dream");
        canvas.ReferenceSize = new(2048, 1152);
        canvas.SortingOrder = -1;
        var dream = canvas.Add<DreamSequence>();
        dream.dreamBlockerImage = canvas.Rect.AddChild("Veil").FillParent().Add<UiImage>(veil => veil.Colour = Palette.Night);

        Texture sparkle = RenderFlat(Toy.Star(Palette.Milk, hasFace: false), width: 96);
        AddDreamBubble(dream, canvas.Rect, sparkle);
        AddDreamStar(dream, canvas.Rect, sparkle);
        return dream;
    }

    static void AddDreamBubble(DreamSequence dream, UiRect canvas, Texture sparkle)
    {
        var group = canvas.AddChild("Dream bubble");
        var cloud = group.AddImage("Cloud", BubbleArt.Cloud, new(1200, 1000)).Rect;
        cloud.Add<PointerRelay>().Down = _ => dream.PlayDreamSequenceAudio();
        dream.dreamBubbleGroup = group.Add<UiGroup>();
        dream.dreamBubbleScaleGroup = cloud.Transform;
        dream.dreamBubbleImage = cloud.AddImage("Dreamt of", BubbleArt.Puff, new(600));

        Texture heart = RenderFlat(Toy.Heart(), width: 192);
        dream.heartImageL = cloud.AddImage("Heart", heart, new(170), new(-390, 110)).Transform;
        dream.heartImageR = cloud.AddImage("Heart", heart, new(130), new(390, -90)).Transform;
        dream.dreamBubbleTwinkleImages = [.. Angle.Directions(6, startAngle: 15)
            .Select(direction => group.AddImage("Twinkle", sparkle, new(90), direction * new Vector2(720, 480)))];
    }

    static void AddDreamStar(DreamSequence dream, UiRect canvas, Texture sparkle)
    {
        var star = canvas.AddChild("Dream star");
        dream.star = star.Add<DreamStar>();
        dream.star.picture = star.AddImage("Star", RenderFlat(Toy.Star(), width: 512), new(700)).Transform;
        dream.star.glitterImages = [.. Enumerable.Range(0, 10).Select(_ => star.AddImage("Glitter", sparkle, new(80)).Rect)];
        star.Add<PointerRelay>().Down = _ => dream.HandleStarTapped();
    }

    static Texture RenderFlat(Toy toy, int width) => new Portrait(toy) { Width = width, Yaw = 0, Pitch = 0 }.CreateTexture();
}
