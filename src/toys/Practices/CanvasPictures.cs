using Mobbi;
using Toybox.Toys.Motion;
using Toybox.Toys.Scenery;

namespace Toybox.Toys.Practices;

/// <summary>Short ways to put up and handle the pictures of the flat games.</summary>
public static class CanvasPictures
{
    /// <summary>Reaches and falls count in steps of so many units of the canvas, whose height is eleven and a half steps.</summary>
    public const float Step = 134;

    public static void SetShown(this Component thing, bool isShown) => thing.Object.IsActive = isShown;
    public static bool IsShown(this Component thing) => thing.Object.IsActive;

    public static void Hide(this IEnumerable<Component> things)
    {
        foreach (var thing in things) thing.SetShown(false);
    }

    /// <summary>Never quite to nothing, since what hangs on it has to be placed all the same.</summary>
    public static void Resize(this Component thing, float scale) => thing.Transform.LocalScale = new(MathF.Max(scale, .001f));

    public static float Scale(this Component thing) => thing.Transform.LocalScale.Y;
    public static void Tilt(this Component thing, float degrees) => thing.Transform.LocalAngles = new(0, 0, degrees);
    public static float RandomSign() => Chance.Happens(.5f) ? 1 : -1;

    /// <summary>Rocks to ask for a touch.</summary>
    public static void ShakeForAttention(this Component thing, float degrees, int vibrato = 4) =>
        thing.Transform.PunchRotation(new(0, 0, degrees), 1, vibrato);

    /// <summary>Where it is, as another thing on the canvas sees it.</summary>
    public static Vector2 PositionIn(this Component thing, Component other) =>
        other.Transform.PointFromWorld(thing.Transform.Position).AsVector2();

    /// <summary>Where it is on its canvas, in steps.</summary>
    public static Vector2 InSteps(this Component thing) => thing.PositionIn(thing.Transform.Root) / Step;

    public static UiRect Holder(this UiRect rect) => rect.Transform.Parent!.Object.Require<UiRect>();

    /// <summary>A picture that fingers go through.</summary>
    public static UiImage Show(this UiRect on, string name, Texture? picture, Vector2 size, Vector2 at = default) =>
        on.Add(name, size, at).Add<UiImage>(image =>
        {
            image.Texture = picture;
            image.ReceivesTouches = false;
        });

    /// <summary>Lets an animator move a rectangle.</summary>
    public static void Follow(this UiRect rect, Animator animator, Joint joint = FlatMoves.Whole) => rect.Add<AnimatedRect>(posed =>
    {
        posed.animator = animator;
        posed.joint = joint;
    });

    public static Animator Moving(this SceneObject thing, AnimatorController moves)
    {
        var animator = thing.GetOrAdd<Animator>();
        animator.Controller = moves;
        return animator;
    }

    /// <summary>A spray just before the canvas, whose units are steps.</summary>
    public static ParticleSystem AddSpray(this UiRect on, ParticleEffect spray, Vector2 at = default, float scale = 1) =>
        on.AddToy(spray, Step * scale, new(at, -60)).Require<ParticleSystem>();

    /// <summary>A finger that misses everything in the lower half of the picture strews sparks.</summary>
    public static void AddSparkles(this UiRect sheet)
    {
        const float High = 6, Large = 2;
        sheet.AddToy(new InteractiveToy("Sparkles", static air =>
        {
            air.Touchable(new Vector3(30, High, .1f) / Large);
            air.Add<ParticleFloor>().pattern = Pattern.Plain(Palette.Milk) with { GroundParticles = GroundParticles.Sparkles };
        }), Large * Step, new(0, -High / 2 * Step, -60));
    }

    public static MobbiTouchInput ForTaps(this Component thing) => thing.Add<MobbiTouchInput>(static input =>
    {
        input.isDraggable = false;
        input.isLongPressable = false;
    });

    /// <summary>A drag that began on something else goes on with this.</summary>
    public static void TakeOver(this AbstractTouchable thing, PointerEvent finger)
    {
        var input = thing.Require<MobbiTouchInput>();
        finger.Entered = finger.Pressed = finger.Dragged = thing.Object;
        input.OnPointerDown(finger);
        input.OnBeginDrag(finger);
    }

    public static void WhenTapped(this MobbiTouchInput input, Action<PointerEvent> act) => input.OnPlainTouch += (finger, _, type) =>
    {
        if (type == MobbiTouchInputType.Tap) act(finger!);
    };
}
