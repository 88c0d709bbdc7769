using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;
using Toybox.Toys.Effects;

namespace Toybox.Toys.Household;

/// <summary>
/// Interactive kitchen mixer. Each tap makes it spill more batter, and the fourth tap splashes batter across the screen. Create it with
/// <see cref="MixerPrefab.AddMixer"/>.
/// </summary>
public class FoodMixer : RoomProp
{
    /// <summary>Delay before the mixer accepts the next tap, in seconds.</summary>
    const float TapCooldown = 1;

    /// <summary>Delay between the splash of batter on the screen and the cleaning of the mixer, in seconds.</summary>
    const float CleaningTime = 3.5f;

    const int TapsUntilSplash = 4;

    /// <summary>Duration from the first tap on the mixer until it stops, in seconds.</summary>
    public float mixingTime = 8;

    public ScreenSplat splatEffect = null!;

    public RgbaColour splatColor = RgbaColour.White;

    public ParticleSystem splatParticles = null!;

    public Transform bowl = null!;

    /// <summary>Batter on the outside of the mixer's bowl. Visible until the mixer is cleaned.</summary>
    public SceneObject bowlDirty = null!;

    /// <summary>Character that is startled by the splash of batter on the screen, or null.</summary>
    public MobbiTottle? dad;

    public string mixingSound = "cake_mixer_loop";

    /// <summary>Name of the sound for the second tap on the mixer: a worried voice.</summary>
    public string worrySound = "vo_character_uh_oh";

    /// <summary>Name of the sound for the third tap on the mixer: sloppy batter.</summary>
    public string sloppySound = "cake_mixer_sloppy";

    Animator? mixerAnimator;
    Coroutine? mixing;
    Coroutine? cooldown;
    Tweener? shake;

    public bool IsMixing => mixing is { IsRunning: true };

    /// <summary>Number of taps on the mixer since it was last cleaned.</summary>
    public int TouchCount { get; private set; }

    /// <summary>Whether the last tap has splashed batter across the screen, and the mixer waits to be cleaned.</summary>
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

    /// <summary>Stops the mixer and leaves the batter in its bowl.</summary>
    public void StopMixer()
    {
        mixing?.Stop();
        mixerAnimator?.SetBool("IsWorking", false);
        splatParticles.Stop();
        StopShaking();
        Sound.Stop(mixingSound, Transform);
        Sound.Stop(sloppySound, Transform);
    }

    /// <summary>Cleans the batter off the mixer, which reacts to taps again after a short delay.</summary>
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

    /// <summary>Cleans the mixer at once, because its coroutines have stopped.</summary>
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
    /// Returns how the mixer reacts to a tap. The strength is both the number of drops of batter per second and the angle by which the bowl
    /// shakes, in degrees.
    /// </summary>
    /// <param name="tap">Number of the tap since the mixer was cleaned, from 1 to <see cref="TapsUntilSplash"/>.</param>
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

    /// <summary>Shakes the bowl, and lets the player tap the mixer again after a short delay.</summary>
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
