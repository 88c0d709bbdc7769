using Mobbi;
using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Toybox.Toys.Effects;

/// <summary>Heart that rises after a kiss. Starts rising when its object is activated, and bursts when tapped.</summary>
/// <example section="Characters" seen="FamilyCamping/Camp">
/// `RisingHeart.AddTo(animal.Transform, position)`; activate it for each kiss
/// </example>
public sealed class RisingHeart : KissHeart
{
    const float RisingSeconds = 4.4f;

    static readonly Clip rising = Clip.Once("Rising", RisingSeconds, (pose, t) =>
    {
        float grownSize = EaseOutBack(t, duration: .4f) * InterpolateKeys(t, (4, 1), (RisingSeconds, 0));
        float size = MathF.Max(grownSize, .001f) * (1 + .08f * SineWave(t, 2));
        pose.Scale(Joint.Root, size, size, size);
        pose.Move(Joint.Root, x: .2f * SineWave(t, .5f), y: .2f * t);
    });

    static readonly AnimatorController controller = new("Kiss", new AnimatorLayer("All",
        WhenTriggered("Burst", ObjectClips.Vanish) with { HoldSeconds = float.PositiveInfinity },
        WhenTriggered("Rise", rising) with { BlendSeconds = 0, HoldSeconds = float.PositiveInfinity },
        Else(ObjectClips.Gone)))
    {
        Triggers = ["Burst", "Rise"],
    };

    /// <summary>Adds an inactive heart above a character.</summary>
    public static RisingHeart AddTo(Transform parent, Vector3 position)
    {
        var heart = parent.Object.Scene.Add(Toy.Heart(), position, scale: 1.2f, parent: parent);
        heart.IsActive = false;
        heart.Require<Collider>().IsEnabled = false;
        heart.AddTouchArea(new Vector3(1.4f, 2, 1), new(0, .8f, 0));
        var kiss = heart.Add<RisingHeart>();
        kiss.animator = heart.Add<Animator>(animator => animator.Controller = controller);
        kiss.aSource = heart.Add<SoundSource>();
        kiss.burstClip = Sound.GetClip("sfx_heart_pop");
        return kiss;
    }

    protected override void OnEnabled()
    {
        animator!.SetTrigger("Rise");
        Sound.Play("sfx_kiss", Transform);
    }
}
