namespace Mobbi.PlayHouse;

/// <summary>Extension methods that add the images and animated parts of the hand-washing game to its canvas.</summary>
static class HandwashingUi
{
    /// <summary>Adds an image that ignores touches.</summary>
    public static UiImage AddPicture(this UiRect parent, string name, Texture texture, Vector2 size, Vector2 position = default)
    {
        var image = parent.AddImage(name, texture, size, position);
        image.ReceivesTouches = false;
        image.PreservesAspect = false;
        return image;
    }

    /// <summary>Adds an invisible touch area.</summary>
    public static UiImage AddTouchArea(this UiRect parent, string name, Vector2 size, Vector2 position)
    {
        var area = parent.AddChild(name, size, position).Add<UiImage>();
        area.Colour = RgbaColour.Clear;
        return area;
    }

    /// <summary>Adds an empty parent object whose scale also applies to the movements of its children.</summary>
    public static UiRect AddScaledParent(this UiRect parent, string name, Vector2 position, float scale)
    {
        var rect = parent.AddChild(name, Vector2.One, position);
        rect.SetScale(scale);
        return rect;
    }

    /// <summary>Adds a parent object for soap bubbles, and another one behind it for their drop shadows.</summary>
    public static BubbleParent AddBubbleParent(this UiRect parent, string name, Vector2 position, float scale)
    {
        var shadows = parent.AddScaledParent("Shadows", position, scale);
        return new(parent.AddScaledParent(name, position, scale), shadows);
    }

    /// <summary>Adds a pool of soap bubbles, which are initially hidden.</summary>
    public static WashingBubble[] AddBubbles(this UiRect parent, int count, Texture texture) =>
        [.. Enumerable.Range(0, count).Select(_ => parent.AddBubble(texture))];

    static WashingBubble AddBubble(this UiRect parent, Texture texture)
    {
        var image = parent.AddPicture("Bubble", texture, Vector2.One);
        var shadow = parent.AddPicture("Shadow", HandwashingArt.DropShadow, Vector2.One);
        shadow.Object.IsActive = false;
        image.Object.IsActive = false;
        var bubble = image.Add<WashingBubble>();
        bubble.image = image;
        bubble.dropShadow = shadow;
        return bubble;
    }

    /// <summary>Adds an animator that moves the object as a whole.</summary>
    public static Animator Animate(this Component component, AnimatorController controller)
    {
        var animator = component.Object.AddAnimator(controller);
        component.FollowJoint(animator, HandwashingAnimators.RootJoint);
        return animator;
    }

    /// <summary>Makes an object follow the movements of an animator's joint.</summary>
    public static void FollowJoint(this Component component, Animator animator, Joint joint)
    {
        var rect = component.Add<AnimatedRect>();
        rect.animator = animator;
        rect.joint = joint;
    }
}
