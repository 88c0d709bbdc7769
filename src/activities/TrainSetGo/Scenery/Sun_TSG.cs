using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.TrainSetGo;

/// <summary>Sun whose rays spin fast for as long as its tap sound plays.</summary>
public class Sun_TSG : Component
{
    static readonly int sunAnimatingId = Animator.Hash("IsAnimating");

    static readonly Clip whirling = Clip.Loop("Whirling", seconds: 1, static (pose, t) =>
    {
        pose.Rotate(Joint.Rotor, z: -t * 360);
        pose.Squash(Joint.Body, .09f * SineWave(t, 3));
    });

    public Animator raysAnimator = null!;

    public AudioVarriables audioVarriables;

    public record struct AudioVarriables(SoundSource? ASource, SoundClip? SunClip);

    /// <summary>
    /// Animator controller of the sun. The rays turn slowly; while the "IsAnimating" parameter is true, they spin fast and the sun shakes
    /// with laughter.
    /// </summary>
    public static AnimatorController Controller { get; } =
        new("Sun", new AnimatorLayer("All", While("IsAnimating", whirling), Else(Toy.Sun().IdleClip!)))
    {
        Bools = ["IsAnimating"],
    };

    protected override void OnCreated() => Object.GetOrAdd<MobbiTouchInput>().OnTouchOrLenientTap += HandleTouch;

    public void HandleTouch(PointerEvent? eventData, float eventValue, MobbiTouchInputType eventType)
    {
        if (eventType == MobbiTouchInputType.Tap) StartAnimation();
    }

    public void StartAnimation()
    {
        if (!raysAnimator.GetBool(sunAnimatingId)) RunCoroutine(SpinRays());
    }

    IEnumerator<Wait> SpinRays()
    {
        raysAnimator.SetBool(sunAnimatingId, true);
        try
        {
            audioVarriables.ASource!.PlayOneShot(audioVarriables.SunClip);
            yield return Wait.Seconds((float)audioVarriables.SunClip!.Seconds);
        }
        finally { raysAnimator.SetBool(sunAnimatingId, false); }
    }

    protected override void OnFocus(bool hasFocus)
    {
        if (!hasFocus) StopCoroutines();
    }
}
