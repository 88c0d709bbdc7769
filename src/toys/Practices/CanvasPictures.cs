using Mobbi;
using Toybox.Toys.Motion;
using Toybox.Toys.Scenery;

namespace Toybox.Toys.Practices;

/// <summary>Short ways to put up and handle the pictures of the flat games.</summary>
public static class CanvasPictures
{
    /// <summary>Reaches and falls count in steps of so many units of the canvas, whose height is eleven and a half steps.</summary>
    public const float Step = 134;

    public static void SetShown(this Component component, bool isShown) => component.Object.IsActive = isShown;
    public static bool IsShown(this Component component) => component.Object.IsActive;

    public static void Hide(this IEnumerable<Component> things)
    {
        foreach (var component in things) component.SetShown(false);
    }

    /// <summary>Never quite to nothing, since what hangs on it has to be placed all the same.</summary>
    public static void SetScale(this Component component, float scale) => component.Transform.LocalScale = new(MathF.Max(scale, .001f));

    public static float Scale(this Component component) => component.Transform.LocalScale.Y;
    public static void Tilt(this Component component, float degrees) => component.Transform.LocalAngles = new(0, 0, degrees);
    public static float RandomSign() => Chance.Happens(.5f) ? 1 : -1;

    /// <summary>Rocks to ask for a touch.</summary>
    public static void ShakeForAttention(this Component component, float degrees, int vibrato = 4) =>
        component.Transform.PunchRotation(new(0, 0, degrees), 1, vibrato);

    /// <summary>Where it is, as another thing on the canvas sees it.</summary>
    public static Vector2 PositionIn(this Component component, Component other) =>
        other.Transform.PointFromWorld(component.Transform.Position).AsVector2();

    /// <summary>Where it is on its canvas, in steps.</summary>
    public static Vector2 PositionInSteps(this Component component) => component.PositionIn(component.Transform.Root) / Step;

    public static UiRect Holder(this UiRect rect) => rect.Transform.Parent!.Object.Require<UiRect>();

    /// <summary>A picture that fingers go through.</summary>
    public static UiImage Show(this UiRect parent, string name, Texture? texture, Vector2 size, Vector2 position = default) =>
        parent.Add(name, size, position).Add<UiImage>(image =>
        {
            image.Texture = texture;
            image.ReceivesTouches = false;
        });

    /// <summary>Lets an animator move a rectangle.</summary>
    public static void Follow(this UiRect rect, Animator animator, Joint joint = FlatMoves.Whole) => rect.Add<AnimatedRect>(posed =>
    {
        posed.animator = animator;
        posed.joint = joint;
    });

    public static Animator WithAnimator(this SceneObject sceneObject, AnimatorController moves)
    {
        var animator = sceneObject.GetOrAdd<Animator>();
        animator.Controller = moves;
        return animator;
    }

    /// <summary>A spray just before the canvas, whose units are steps.</summary>
    public static ParticleSystem AddParticleEffect(this UiRect parent, ParticleEffect spray, Vector2 position = default, float scale = 1) =>
        parent.AddToy(spray, Step * scale, new(position, -60)).Require<ParticleSystem>();

    /// <summary>A finger that misses everything in the lower half of the picture strews sparks.</summary>
    public static void AddSparkles(this UiRect sheet)
    {
        const float Height = 6, Large = 2;
        sheet.AddToy(new InteractiveToy("Sparkles", static air =>
        {
            air.Touchable(new Vector3(30, Height, .1f) / Large);
            air.Add<ParticleFloor>().pattern = Pattern.Plain(Palette.Milk) with { GroundParticles = GroundParticles.Sparkles };
        }), Large * Step, new(0, -Height / 2 * Step, -60));
    }

    public static MobbiTouchInput ForTaps(this Component component) => component.Add<MobbiTouchInput>(static input =>
    {
        input.isDraggable = false;
        input.isLongPressable = false;
    });

    /// <summary>A drag that began on something else goes on with this.</summary>
    public static void TransferDrag(this AbstractTouchable touchable, PointerEvent pointer)
    {
        var input = touchable.Require<MobbiTouchInput>();
        pointer.Entered = pointer.Pressed = pointer.Dragged = touchable.Object;
        input.OnPointerDown(pointer);
        input.OnBeginDrag(pointer);
    }

    public static void WhenTapped(this MobbiTouchInput input, Action<PointerEvent> act) => input.OnPlainTouch += (pointer, _, type) =>
    {
        if (type == MobbiTouchInputType.Tap) act(pointer!);
    };
}
