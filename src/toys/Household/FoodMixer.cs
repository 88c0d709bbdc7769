using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;
using Toybox.Toys.Effects;

namespace Toybox.Toys.Household;

/// <summary>
/// The mixer of a kitchen: it runs harder with each tap, and the fourth throws batter all over the picture. See
/// <see cref="HouseholdPrefabs.WithMixer"/>.
/// </summary>
public class FoodMixer : RoomProp
{
    /// <summary>Seconds between two taps, and until it is clean again after a splat.⧉2</summary>
    const float TapCooldown = 1;
    const float CleaningTime = 3.5f;

    /// <summary>How hard it runs with each tap: drops a second, and degrees that the bowl shakes.</summary>
    static readonly float[] strengths = [2, 4, 8, 14];

    /// <summary>Seconds for which it runs, from the first tap on.</summary>
    public float mixingTime = 8;

    public ScreenSplat splatEffect = null!;

    public Tint splatColor = Tint.White;

    public ParticleSystem splatParticles = null!;

    public Transform bowl = null!;

    /// <summary>What clings to the bowl until it is clean again.</summary>
    public SceneObject bowlDirty = null!;

    /// <summary>Who gets a fright from the splat.</summary>
    public MobbiTottle? dad;

    /// <summary>How it runs, and what is heard at the second and at the third tap.⧉3</summary>
    public string mixingSound = "cake_mixer_loop";
    public string worrySound = "vo_character_uh_oh";
    public string sloppySound = "cake_mixer_sloppy";

    Animator? mixerAnimator;
    Coroutine? mixing;
    Coroutine? cleaning;
    Tweener? shake;

    public bool IsMixing => mixing is { IsRunning: true };

    /// <summary>Taps since it was clean.</summary>
    public int TouchCount { get; private set; }

    public void Mix()
    {
        if (TouchCount >= strengths.Length) return;
        float strength = strengths[TouchCount++];
        IsTouchable = false;
        if (!IsMixing) Restart(ref mixing, RunMixer());
        bowlDirty.IsActive = true;
        splatParticles.Rate = strength;
        splatParticles.Clear();
        splatParticles.Play();
        Settle();
        if (TouchCount == strengths.Length)
        {
            SplatOnScreen();
            return;
        }
        shake = bowl.PunchAbout(Transform.Forward, strength, mixingTime);
        Restart(ref cleaning, EnableTapAfterCooldown());
        if (TouchCount == 2) Sound.PlayIfIdle(worrySound, Transform);
        if (TouchCount == 3) Sound.PlayIfIdle(sloppySound, Transform);
    }

    public void StopAndResetMixer()
    {
        StopMixer();
        ResetMixer();
    }

    /// <summary>It stands still, dirty as it is.</summary>
    public void StopMixer()
    {
        mixing?.Stop();
        mixerAnimator?.SetBool("IsWorking", false);
        splatParticles.Stop();
        Settle();
        Sound.Stop(mixingSound, Transform);
        Sound.Stop(sloppySound, Transform);
    }

    /// <summary>It is clean, and soon takes taps again.</summary>
    public void ResetMixer()
    {
        bowlDirty.IsActive = false;
        TouchCount = 0;
        Restart(ref cleaning, EnableTapAfterCooldown());
    }

    public override void SetupProp(Vector2 xBoundry, Vector2 yBoundry, IEnumerable<AttachPoint>? attachpoints = null)
    {
        ResetMixer();
        base.SetupProp(xBoundry, yBoundry, attachpoints);
    }

    public override void DisableProp()
    {
        StopMixer();
        cleaning?.Stop();
        splatParticles.Clear();
        splatEffect.Wipe();
        base.DisableProp();
    }

    public override void Prompt()
    {
        if (!IsMixing) base.Prompt();
    }

    protected override void HandleTap() => Mix();

    protected override void OnStarted()
    {
        base.OnStarted();
        mixerAnimator = this.Get<Animator>();
        bowlDirty.IsActive = false;
    }

    /// <summary>Whoever was to clean it does not come back.</summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        StopMixer();
        bowlDirty.IsActive = false;
        TouchCount = 0;
        IsTouchable = true;
    }

    protected virtual void SplatOnScreen()
    {
        splatEffect.Splat(splatColor);
        StopMixer();
        dad.OrNull()?.Freak();
        Restart(ref cleaning, Clean());
    }

    void Settle()
    {
        shake?.Kill();
        bowl.LocalRotation = Quaternion.Identity;
    }

    IEnumerator<Wait> RunMixer()
    {
        mixerAnimator?.SetBool("IsWorking", true);
        Sound.PlayIfIdle(mixingSound, Transform);
        yield return Wait.Seconds(mixingTime);
        StopAndResetMixer();
    }

    IEnumerator<Wait> EnableTapAfterCooldown()
    {
        yield return Wait.Seconds(TapCooldown);
        IsTouchable = true;
    }

    IEnumerator<Wait> Clean()
    {
        yield return Wait.Seconds(CleaningTime);
        ResetMixer();
    }
}
