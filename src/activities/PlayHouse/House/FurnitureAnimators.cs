using static Toybox.AnimatorState;

namespace Mobbi.PlayHouse;

/// <summary>Animator controllers for the furniture and water taps in the house.</summary>
static class FurnitureAnimators
{
    static readonly Clip flowing =
        Clip.Loop("Flowing", seconds: .5f, static (pose, t) => pose.Scale(Joint.Root, 1 + .2f * Curves.SineWave(t, 8), 1, 1));

    static readonly Clip rattling = Clip.Once("Rattle", seconds: .5f, static (pose, t) =>
    {
        float amount = Curves.InterpolateKeys(t, (0, 0), (.05f, 1), (.5f, 0));
        pose.Rotate(Joint.Root, y: 1.5f * Curves.SineWave(t, 7) * amount, z: 1.8f * Curves.SineWave(t, 7, phase: .25f) * amount);
    });

    /// <summary>Animator controller for the water jet of a tap. Shows the jet while the parameter "IsFlowing" is true.</summary>
    public static readonly AnimatorController Jet =
        new("Jet", new AnimatorLayer("All", While("IsFlowing", flowing), Else(ObjectClips.Gone)))
    {
        Bools = ["IsFlowing"],
    };

    /// <summary>
    /// Animator controller for furniture that shakes on the trigger "Rattle". Animates only the rotation, because scaling would distort
    /// objects that are being taken out of the furniture.
    /// </summary>
    public static readonly AnimatorController Furniture = new("Furniture",
        new AnimatorLayer("All", WhenTriggered("Rattle", rattling) with { BlendSeconds = .03f }, Else(ObjectClips.Resting)))
    {
        Triggers = ["Rattle"],
    };
}
