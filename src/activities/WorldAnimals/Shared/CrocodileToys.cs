using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

namespace Mobbi.WorldAnimals;

using static Toybox.Joint;
using static Toybox.JointPair;

/// <summary>Animator controller of the crocodiles, and an extension method for adding crocodiles to scenes.</summary>
static class CrocodileToys
{
    /// <summary>Vertical offset of the hidden crocodile, in model units.</summary>
    const float HiddenOffset = -3.7f;

    /// <summary>Vertical offset of the fully surfaced crocodile, in model units.</summary>
    const float EmergedOffset = -.35f;

    /// <summary>Time at which a snapping crocodile's jaws are wide open, in seconds from the start of the clip.</summary>
    const float JawsOpenTime = .16f;

    /// <summary>Time at which a snapping crocodile's jaws close, in seconds from the start of the clip.</summary>
    const float SnapTime = .3f;

    static readonly Clip peeking = Clip.Once("Peeking", seconds: 1, static (pose, t) =>
    {
        pose.Move(Root, y: float.Lerp(HiddenOffset, EmergedOffset, t));
        pose.Rotate(Root, x: -7 * t);
        pose.Rotate(Jaw, x: 12 * Rise(t, .75f, 1));
        pose.RotatePair(Forelegs, x: -20 * t);
    });

    static readonly Clip snapping = Clip.Once("Snapping", seconds: 1.1f, static (pose, t) =>
    {
        float height = InterpolateKeys(t, (0, EmergedOffset), (JawsOpenTime, EmergedOffset + .5f), (.38f, EmergedOffset),
            (.85f, HiddenOffset), (1.1f, HiddenOffset));
        pose.Move(Root, y: height);
        pose.Move(Root, z: InterpolateKeys(t, (0, 0), (JawsOpenTime, .2f), (.32f, .7f), (.8f, .5f)));
        pose.Rotate(Root, x: InterpolateKeys(t, (0, -7), (JawsOpenTime, -22), (.4f, 8), (.8f, 30)));
        pose.Rotate(Jaw, x: InterpolateKeys(t, (0, 10), (JawsOpenTime, 42), (SnapTime, 0)));
        pose.Squash(Head, .1f * DampedOscillation(t - SnapTime, frequency: 4, damping: 9));
    }) with { Events = [(SnapTime, "Snap")] };

    static readonly AnimatorController controller = new AnimatorController("Crocodile").With(new AnimatorLayer("All",
        WhenTriggered("Snap", snapping) with { BlendSeconds = .06f },
        Else(peeking) with { TimeParameter = "peekValue", BlendSeconds = .05f }));

    /// <summary>Adds a hidden crocodile to a lake or pool.</summary>
    /// <param name="sounds">Returns a sound of the play set by its name.</param>
    public static T AddCrocodile<T>(this SubScene scene, Vector3 position, float yaw, LakeSurface lake, Func<string, SoundClip> sounds,
        float scale = 1.7f) where T : Crocodile, new()
    {
        var toy = scene.Add(Toy.Animal("crocodile"), position, yaw, scale);
        var croc = toy.Add<T>();
        croc.animator = toy.Require<Animator>();
        croc.animator.Controller = controller;
        croc.animator.EventReached += _ =>
        {
            croc.PlaySnapAudioClip();
            croc.FreakFreakables();
        };
        croc.tapCollider = toy.Require<Collider>();
        croc.tapCollider.IsEnabled = false;
        croc.eyesRefTransform = toy.AddChild("Eyes", new(0, 0, .9f)).Transform;
        croc.noseRefTransform = toy.AddChild("Nose", new(0, 0, 2)).Transform;
        croc.eyesWaterWave = scene.Add(WaterEffects.CreateRings(3.4f), new(0, .04f, .8f), parent: toy.Transform).Require<WaterWave>();
        croc.eyesWaterWave.Transform.Position += new Vector3(0, lake.waterLevel, 0);
        croc.aSource = toy.Add<SoundSource>();
        croc.snapAudioClip = sounds("crocodile_snap");
        croc.lakeSurface = lake;
        return croc;
    }
}
