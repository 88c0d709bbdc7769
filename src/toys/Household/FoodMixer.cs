using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;
using Toybox.Toys.Effects;

namespace Toybox.Toys.Household;

/// <summary>
/// Interactive stand mixer that spills more batter with each tap. The fourth tap splashes batter across the screen. Create it with
/// <see cref="MixerPrefab.AddMixer"/>.
/// </summary>
public class FoodMixer : RoomProp
{
    /// <summary>Cooldown between taps on the mixer, in seconds.</summary>
    const float TapCooldown = 1;

    /// <summary>Delay between the splash of batter on the screen and the automatic cleaning of the mixer, in seconds.</summary>
    const float CleaningTime = 3.5f;

    const int TapsUntilSplash = 4;

    /// <summary>Time that the mixer runs after the first tap, in seconds.</summary>
    public float mixingTime = 8;

    public ScreenSplat splatEffect = null!;

    public RgbaColour splatColor = RgbaColour.White;

    public ParticleSystem splatParticles = null!;

    public Transform bowl = null!;

    /// <summary>Spilt batter on the outside of the mixer's bowl. Shown until the mixer is cleaned.</summary>
    public SceneObject bowlDirty = null!;

    /// <summary>Figure that is startled when batter splashes across the screen, or null for none.</summary>
    public MobbiTottle? dad;

    public string mixingSound = "cake_mixer_loop";

    /// <summary>Name of the worried voice sound for the second tap on the mixer.</summary>
    public string worrySound = "vo_character_uh_oh";

    /// <summary>Name of the sloppy batter sound for the third tap on the mixer.</summary>
    public string sloppySound = "cake_mixer_sloppy";

    Animator? mixerAnimator;
    Coroutine? mixing;
    Coroutine? cooldown;
    Tweener? shake;

    public bool IsMixing => mixing is { IsRunning: true };

    /// <summary>Number of taps on the mixer since it was last cleaned.</summary>
    public int TouchCount { get; private set; }

    /// <summary>Whether batter has splashed across the screen and the mixer has not been cleaned yet.</summary>
    bool IsOverflowing => TouchCount == TapsUntilSplash;

    public void Mix()
    {
        if (IsOverflowing) return;
        TouchCount++;
        IsTouchable = false;
        if (!IsMixing) Restart(ref mixing, RunMixer());
        var (strength, sound) = GetReaction(TouchCount);
        SpillBatter(dropsPerSecond: strength);
        StopShaking();
        if (IsOverflowing) SplatOnScreen();
        else KeepMixing(shakeAngle: strength, sound);
    }

    public void StopAndResetMixer()
    {
        StopMixer();
        ResetMixer();
    }

    /// <summary>Stops the mixer without cleaning off the batter.</summary>
    public void StopMixer()
    {
        mixing?.Stop();
        mixerAnimator?.SetBool("IsWorking", false);
        splatParticles.Stop();
        StopShaking();
        Sound.Stop(mixingSound, Transform);
        Sound.Stop(sloppySound, Transform);
    }

    /// <summary>Cleans the batter off the mixer. The mixer accepts taps again after a short cooldown.</summary>
    public void ResetMixer()
    {
        EmptyBowl();
        EnableTapAfterCooldown();
    }

    public override void SetupProp(Vector2 xBoundry, Vector2 yBoundry, IEnumerable<AttachPoint>? attachpoints = null)
    {
        ResetMixer();
        base.SetupProp(xBoundry, yBoundry, attachpoints);
    }

    public override void DisableProp()
    {
        StopMixer();
        cooldown?.Stop();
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

    /// <summary>Stops and cleans the mixer immediately, because its coroutines no longer run.</summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        StopMixer();
        EmptyBowl();
        IsTouchable = true;
    }

    protected virtual void SplatOnScreen()
    {
        splatEffect.TrySplat(splatColor);
        StopMixer();
        dad.AliveOrNull()?.Freak();
        After(ref cooldown, CleaningTime, ResetMixer);
    }

    /// <summary>
    /// Returns the mixer's reaction to a tap. The strength is both the number of batter drops per second and the angle by which the bowl
    /// shakes, in degrees.
    /// </summary>
    /// <param name="tap">Number of taps since the mixer was last cleaned, from 1 to <see cref="TapsUntilSplash"/>.</param>
    (float Strength, string? Sound) GetReaction(int tap) => tap switch
    {
        1 => (2, null),
        2 => (4, worrySound),
        3 => (8, sloppySound),
        _ => (14, null),
    };

    void SpillBatter(float dropsPerSecond)
    {
        bowlDirty.IsActive = true;
        splatParticles.Rate = dropsPerSecond;
        splatParticles.Clear();
        splatParticles.Play();
    }

    /// <summary>Shakes the bowl and plays a sound. The mixer accepts taps again after a short cooldown.</summary>
    /// <param name="sound">Name of the sound, or null for none.</param>
    void KeepMixing(float shakeAngle, string? sound)
    {
        shake = bowl.PunchAroundAxis(Transform.Forward, shakeAngle, mixingTime);
        EnableTapAfterCooldown();
        if (sound is not null) Sound.PlayIfIdle(sound, Transform);
    }

    void EmptyBowl()
    {
        bowlDirty.IsActive = false;
        TouchCount = 0;
    }

    void StopShaking()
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

    void EnableTapAfterCooldown() => After(ref cooldown, TapCooldown, () => IsTouchable = true);
}
