namespace Toybox.Toys.Thoughts;

/// <summary>
/// Extension methods that add thought and speech bubbles to an object. The bubble starts at the object, so place the object just above a
/// head.
/// </summary>
public static class ThoughtBubblePrefabs
{
    /// <summary>Adds a thought bubble to an object above a character's head.</summary>
    /// <param name="width">Width of the cloud, in units.</param>
    /// <param name="cloudOffset">Offset from the object to the centre of the cloud, or null to place the cloud to the upper right of the
    /// object.</param>
    /// <example section="Thought bubbles" seen="Farm/Bedtime">
    /// `toy.AddThoughtBubble&lt;PictureBubble&gt;()`, then `Show(picture)` and `Pop()`. See also `AddSpeechBubble`, `AddLargeCopy`
    /// </example>
    public static T AddThoughtBubble<T>(this SceneObject sceneObject, float width = 3, Vector2? cloudOffset = null, int puffCount = 2)
        where T : PictureBubble, new() =>
            Build<T>(sceneObject, BubbleArt.Cloud, width, cloudOffset ?? new Vector2(.5f, .72f) * width, puffCount);

    /// <summary>Adds a speech bubble with a tail that points at the object.</summary>
    public static T AddSpeechBubble<T>(this SceneObject sceneObject, float width = 3, bool toTheLeft = false)
        where T : PictureBubble, new()
    {
        var cloudOffset = new Vector2(toTheLeft ? -.31f : .31f, .42f) * width;
        var bubble = Build<T>(sceneObject, BubbleArt.Speech, width, cloudOffset, puffCount: 0);
        bubble.cloud.Object.Require<SpriteRenderer>().FlipX = toTheLeft;
        bubble.Content.LocalPosition = new(0, .055f * width, 0);
        return bubble;
    }

    /// <summary>
    /// Adds an enlarged copy to a thought or speech bubble. Tapping the bubble opens the copy in the middle of the screen.
    /// </summary>
    public static T AddLargeCopy<T>(this PictureBubble bubble) where T : LargeBubble, new()
    {
        const float Width = 1180;
        const int PuffCount = 9;
        var canvas = bubble.Object.Scene.Add($"{bubble.Name}, large").Add<UiRoot>(root => root.ReferenceSize = new(2048, 1152));
        // Draw the copy below the navigation buttons.
        canvas.SortingOrder = -1;
        var veil = canvas.Rect.AddChild("Veil").FillParent().Object.Add<UiImage>(image => image.Colour = Palette.Night);
        var cloud = AddImage(canvas.Rect, "Large cloud", BubbleArt.Cloud, new Vector2(1, BubbleArt.AspectRatio) * Width).Rect;
        var picture = AddImage(cloud, "Large picture", texture: null, new Vector2(1, .93f) * Width * BubbleArt.PictureFraction);
        UiRect[] puffs = [.. Enumerable.Range(0, PuffCount).Select(AddPuff)];
        foreach (var part in (UiRect[])[.. puffs, cloud, veil.Rect]) part.Object.IsActive = false;
        var large = canvas.Object.Add<T>(copy =>
        {
            copy.smallBubble = bubble;
            copy.sheet = canvas.Rect;
            copy.veil = veil;
            copy.cloud = cloud;
            copy.image = picture;
            copy.puffs = puffs;
        });
        bubble.largeCopy = large;
        return large;

        // Adds one of the small clouds into which the copy bursts.
        UiRect AddPuff(int i) => AddImage(canvas.Rect, "Puff", BubbleArt.Puff, new(220 + 20 * i)).Rect;
    }

    static T Build<T>(SceneObject sceneObject, Texture cloudTexture, float width, Vector2 cloudOffset, int puffCount)
        where T : PictureBubble, new()
    {
        var face = sceneObject.AddChild("Face");
        var size = new Vector2(1, BubbleArt.AspectRatio) * width;
        var cloud = AddSprite(face, "Cloud", cloudTexture, size, order: 1).Object;
        var content = cloud.AddChild("Content");
        var burst = sceneObject.AddChild("Burst", scale: width / 3);
        BubbleArt.Burst.Build(burst);
        return sceneObject.Add<T>(bubble =>
        {
            bubble.width = width;
            bubble.face = face.Transform;
            bubble.cloud = cloud.Transform;
            bubble.Content = content.Transform;
            bubble.image = AddSprite(content, "Picture", texture: null, Vector2.One, order: 2);
            bubble.tapArea = cloud.Add<BoxCollider>(box =>
            {
                box.Size = new(size, .1f);
                box.IsTrigger = true;
            });
            bubble.burst = burst.Require<ParticleSystem>();
            bubble.puffs = new([.. Enumerable.Range(1, puffCount).Select(AddPuff)]);
            bubble.Picture = null;
            bubble.ArrangePuffs(cloudOffset);
            bubble.Hide();
        });

        // Adds a puff of the thought bubble. The puffs become larger towards the cloud.
        Transform AddPuff(int number)
        {
            const float MinDiameter = .05f, Growth = .13f;
            float diameter = width * (MinDiameter + Growth * number / puffCount);
            return AddSprite(face, "Puff", BubbleArt.Puff, new(diameter), order: 0).Transform;
        }
    }

    static SpriteRenderer AddSprite(SceneObject parent, string name, Texture? texture, Vector2 size, int order) =>
        parent.AddChild(name).Add<SpriteRenderer>(sprite =>
        {
            sprite.Texture = texture;
            sprite.Size = size;
            sprite.SortingOrder = PictureBubble.SortingOrder + order;
        });

    static UiImage AddImage(UiRect parent, string name, Texture? texture, Vector2 size) =>
        parent.AddChild(name, size).Object.Add<UiImage>(image =>
        {
            image.Texture = texture;
            image.PreservesAspect = true;
            image.ReceivesTouches = false;
        });
}
