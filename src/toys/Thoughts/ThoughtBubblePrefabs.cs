namespace Toybox.Toys.Thoughts;

/// <summary>Gives an object a bubble. The object is the point where it begins, just above a head.</summary>
public static class ThoughtBubblePrefabs
{
    /// <summary>A thought bubble above a head.</summary>
    /// <param name="width">Of the cloud, in units.</param>
    /// <param name="rise">From the object to the middle of the cloud; without, up and to the right.</param>
    /// <example when="Sees what somebody thinks" seen="Farm/Bedtime">
    /// `thing.WithThoughtBubble&lt;PictureBubble&gt;()`, `WithSpeechBubble`, `.WithLargeCopy&lt;LargeBubble&gt;()`; `Show(picture)`,
    /// `Pop()`
    /// </example>
    public static T WithThoughtBubble<T>(this SceneObject sceneObject, float width = 3, Vector2? rise = null, int puffs = 2)
        where T : PictureBubble, new() => Build<T>(sceneObject, BubbleArt.Cloud, width, rise ?? new Vector2(.5f, .72f) * width, puffs);

    /// <summary>A balloon whose tail ends at the object.</summary>
    public static T WithSpeechBubble<T>(this SceneObject sceneObject, float width = 3, bool toTheLeft = false) where T
        : PictureBubble, new()
    {
        var bubble = Build<T>(sceneObject, BubbleArt.Speech, width, new Vector2(toTheLeft ? -.31f : .31f, .42f) * width, puffs: 0);
        bubble.cloud.Object.Require<SpriteRenderer>().FlipX = toTheLeft;
        bubble.Content.LocalPosition = new(0, .055f * width, 0);
        return bubble;
    }

    /// <summary>A tap on the bubble opens its picture in the middle of the screen.</summary>
    public static T WithLargeCopy<T>(this PictureBubble bubble) where T : LargeBubble, new()
    {
        var canvas = bubble.Object.Scene.Add($"{bubble.Name}, large").Add<UiRoot>(root => root.ReferenceSize = new(2048, 1152));
        // Below the buttons that lead home and on.
        canvas.SortingOrder = -1;
        var veil = canvas.Rect.Add("Veil").Fill().Object.Add<UiImage>(image => image.Colour = Palette.Night);
        var size = new Vector2(1, BubbleArt.AspectRatio) * 1180;
        var cloud = Sheet(canvas.Rect, "Large cloud", BubbleArt.Cloud, size).Rect;
        var picture = Sheet(cloud, "Large picture", null, new Vector2(1, .93f) * size.X * BubbleArt.PictureFraction);
        var puffs = Enumerable.Range(0, 9).Select(i => Sheet(canvas.Rect, "Puff", BubbleArt.Puff, new(220 + 20 * i)).Rect).ToArray();
        foreach (var part in puffs.Append(cloud).Append(veil.Rect)) part.Object.IsActive = false;
        var large = canvas.Object.Add<T>(copy =>
        {
            copy.small = bubble;
            copy.sheet = canvas.Rect;
            copy.veil = veil;
            copy.cloud = cloud;
            copy.image = picture;
            copy.puffs = puffs;
        });
        bubble.largeCopy = large;
        return large;
    }

    static T Build<T>(SceneObject sceneObject, Texture look, float width, Vector2 rise, int puffs) where T : PictureBubble, new()
    {
        var face = sceneObject.AddChild("Face");
        var size = new Vector2(1, BubbleArt.AspectRatio) * width;
        var cloud = Sprite(face, "Cloud", look, size, order: 1).Object;
        var content = cloud.AddChild("Content");
        var burst = sceneObject.AddChild("Burst", scale: width / 3);
        BubbleArt.Burst.Build(burst);
        return sceneObject.Add<T>(bubble =>
        {
            bubble.width = width;
            bubble.face = face.Transform;
            bubble.cloud = cloud.Transform;
            bubble.Content = content.Transform;
            bubble.image = Sprite(content, "Picture", null, Vector2.One, order: 2);
            bubble.tapArea = cloud.Add<BoxCollider>(box => (box.Size, box.IsTrigger) = (new(size, .1f), true));
            bubble.burst = burst.Require<ParticleSystem>();
            bubble.puffs = [.. Enumerable.Range(1, puffs).Select(i =>
                Sprite(face, "Puff", BubbleArt.Puff, new(width * (.05f + .13f * i / puffs)), order: 0).Transform)];
            bubble.Picture = null;
            bubble.Arrange(rise);
            bubble.Hide();
        });
    }

    static SpriteRenderer Sprite(SceneObject parent, string name, Texture? texture, Vector2 size, int order) =>
        parent.AddChild(name).Add<SpriteRenderer>(sprite =>
        {
            sprite.Texture = texture;
            sprite.Size = size;
            sprite.SortingOrder = PictureBubble.SortingOrder + order;
        });

    static UiImage Sheet(UiRect parent, string name, Texture? texture, Vector2 size) => parent.Add(name, size).Object.Add<UiImage>(image =>
    {
        image.Texture = texture;
        image.PreservesAspect = true;
        image.ReceivesTouches = false;
    });
}
