using Mobbi;
using Toybox.Toys.Motion;
using Toybox.Toys.Scenery;

namespace Toybox.Toys.Practices;

/// <summary>Extension methods for 2D games that are made of UI images on a canvas.</summary>
public static class CanvasPictures
{
    /// <summary>
    /// Length of a step, in canvas units. 2D games on a canvas measure distances in steps. The canvas is 11.5 steps high.
    /// </summary>
    public const float StepLength = 134;

    public static void SetShown(this Component component, bool isShown) => component.Object.IsActive = isShown;
    public static bool IsShown(this Component component) => component.Object.IsActive;

    public static void Hide(this IEnumerable<Component> components)
    {
        foreach (var component in components) component.SetShown(false);
    }

    /// <summary>
    /// Sets a uniform scale of a component. The minimum is slightly above 0, because positions relative to a component without size cannot
    /// be computed.
    /// </summary>
    public static void SetScale(this Component component, float scale) => component.Transform.LocalScale = new(MathF.Max(scale, .001f));

    public static float GetScale(this Component component) => component.Transform.LocalScale.Y;
    public static void SetTilt(this Component component, float degrees) => component.Transform.LocalEulerAngles = new(0, 0, degrees);
    public static float RandomSign() => GameRandom.Happens(.5f) ? 1 : -1;

    /// <summary>Rocks a component from side to side to attract the player's attention.</summary>
    /// <param name="degrees">Amplitude, in degrees.</param>
    public static void ShakeForAttention(this Component component, float degrees, int vibrato = 4) =>
        component.Transform.PunchRotation(new(0, 0, degrees), seconds: 1, vibrato);

    /// <summary>Returns the position of a component in the local space of another component.</summary>
    public static Vector2 GetPositionIn(this Component component, Component other) =>
        other.Transform.PointFromWorld(component.Transform.Position).AsVector2();

    /// <summary>Returns the position of a component on its canvas, in multiples of <see cref="StepLength"/>.</summary>
    public static Vector2 GetCanvasPosition(this Component component) => component.GetPositionIn(component.Transform.Root) / StepLength;

    public static UiRect GetHolder(this UiRect rect) => rect.Transform.Parent!.Object.Require<UiRect>();

    /// <summary>Adds an image with hit testing disabled.</summary>
    public static UiImage AddPicture(this UiRect parent, string name, Texture? texture, Vector2 size, Vector2 position = default) =>
        parent.AddChild(name, size, position).Add<UiImage>(image =>
        {
            image.Texture = texture;
            image.ReceivesTouches = false;
        });

    /// <summary>Makes a UI rectangle follow a joint of an animator.</summary>
    public static void FollowJoint(this UiRect rect, Animator animator, Joint joint = CanvasAnimations.Whole) =>
        rect.Add<AnimatedRect>(animatedRect =>
        {
            animatedRect.animator = animator;
            animatedRect.joint = joint;
        });

    public static Animator AddCanvasAnimator(this SceneObject sceneObject, AnimatorController moves)
    {
        var animator = sceneObject.GetOrAdd<Animator>();
        animator.Controller = moves;
        return animator;
    }

    /// <summary>
    /// Adds a particle effect in front of the canvas. Sizes and distances of the effect are in steps (<see cref="StepLength"/>).
    /// </summary>
    public static ParticleSystem AddParticleEffect(this UiRect parent, ParticleEffect spray, Vector2 position = default, float scale = 1) =>
        parent.AddToy(spray, StepLength * scale, new(position, -60)).Require<ParticleSystem>();

    /// <summary>Adds sparkles at the position of touches that hit nothing else, in the lower half of the canvas.</summary>
    public static void AddSparkles(this UiRect sheet)
    {
        const float Height = 6;
        const float ParticleScale = 2;
        var touchArea = new InteractiveToy("Sparkles", static area =>
        {
            area.AddTouchArea(new Vector3(30, Height, .1f) / ParticleScale);
            area.Add<ParticleFloor>().pattern = Pattern.Plain(Palette.Milk) with { GroundParticles = GroundParticles.Sparkles };
        });
        sheet.AddToy(touchArea, ParticleScale * StepLength, new(0, -Height / 2 * StepLength, -60));
    }

    public static MobbiTouchInput AddTapInput(this Component component) => component.Add<MobbiTouchInput>(static input =>
    {
        input.isDraggable = false;
        input.isLongPressable = false;
    });

    /// <summary>Makes an object take over a drag that began on another object.</summary>
    public static void TransferDrag(this AbstractTouchable touchable, PointerEvent pointer)
    {
        var input = touchable.Require<MobbiTouchInput>();
        pointer.Dragged = touchable.Object;
        pointer.Pressed = touchable.Object;
        pointer.EnteredObject = touchable.Object;
        input.OnPointerDown(pointer);
        input.OnBeginDrag(pointer);
    }

    public static void AddTapHandler(this MobbiTouchInput input, Action<PointerEvent> action) =>
        input.OnTouchOrLenientTap += (pointer, _, type) =>
        {
            if (type == MobbiTouchInputType.Tap) action(pointer!);
        };
}
