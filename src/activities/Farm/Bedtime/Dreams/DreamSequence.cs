using static Mobbi.Farm.TimeForBedSceneController;

namespace Mobbi.Farm;

/// <summary>
/// Shows an animal's dream in a bubble over the dimmed screen. The bubble then turns into a star, which flies up to the sky.
/// </summary>
public sealed class DreamSequence : Component
{
    // Opacity of the image that dims the scene during the dream.
    const float BlockerOpacity = .6f;

    // Cooldown after a tap on the dream, in seconds. Taps are ignored until it has passed.
    const float TapCooldown = .5f;

    // Scale of the star when it has reached the sky.
    const float NightSkyStarScale = .175f;

    // Maximum drift of the dream bubble while it rises, in units of the canvas.
    static readonly Vector2 bubbleTravel = new(250, 150);

    /// <summary>Overlay that dims the scene behind the dream and blocks touches.</summary>
    public UiImage dreamBlockerImage = null!;

    /// <summary>UI group of the whole dream bubble, used to move and fade it.</summary>
    public UiGroup dreamBubbleGroup = null!;

    /// <summary>Part of the dream bubble that wobbles when tapped.</summary>
    public Transform dreamBubbleScaleGroup = null!;

    public UiImage dreamBubbleImage = null!;
    public UiImage[] dreamBubbleTwinkleImages = [];
    public Transform heartImageL = null!;
    public Transform heartImageR = null!;
    public DreamStar star = null!;

    /// <summary>Horizontal drift of the rising dream bubble over normalised time (0 to 1).</summary>
    public KeyframeCurve dreamHorizontalCurve = new((0, 0), (.3f, -.7f), (.7f, .5f), (1, 0));

    /// <summary>Vertical drift of the rising dream bubble over normalised time (0 to 1).</summary>
    public KeyframeCurve dreamVerticalCurve = new((0, 0), (.6f, .8f), (1, 0));

    /// <summary>Vertical bobbing of the floating dream bubble over normalised time (0 to 1).</summary>
    public KeyframeCurve dreamBubbleCurve = new((0, 0), (.25f, 1), (.75f, -1), (1, 0));

    /// <summary>Scale change of the dream bubble's wobble after a tap, over normalised time (0 to 1).</summary>
    public KeyframeCurve dreamBubbleWobbleCurve = new((0, 0), (.12f, 1), (.35f, -.5f), (.6f, .25f), (1, 0));

    /// <summary>Scale change of the dream's hearts during one heartbeat, over normalised time (0 to 1).</summary>
    public KeyframeCurve heartCurve = new((0, 0), (.15f, 1), (.3f, .2f), (.45f, 1), (.7f, 0), (1, 0));

    readonly DreamBubbleMotion motion;
    readonly List<Coroutine> playing = [];
    Coroutine? wobble;
    double nextDreamTapTime;
    double nextStarTapTime;

    public DreamSequence() => motion = new(this);

    static TimeForBedSceneController Bedtime => TimeForBedSceneController.Instance!;

    UiRect Bubble => dreamBubbleGroup.Require<UiRect>();

    protected override void OnCreated() => DisableCelebrationSequence();

    public IEnumerator<Wait> FollowDreamBubblePath(SleepyAnimal sleeper)
    {
        Bedtime.PlaySFX(AudioSFX.Dream_Reveal);
        bool isVisible = Bedtime.IsCurrentScene;
        Bubble.Object.IsActive = isVisible;
        dreamBlockerImage.Object.IsActive = isVisible;
        dreamBubbleImage.Texture = sleeper.dreamSprite;
        playing.AddRange(motion.Beat(heartImageL, scale: 1.2f, seconds: 2.4f), motion.Beat(heartImageR, scale: 1.3f, seconds: 3));
        playing.AddRange(dreamBubbleTwinkleImages.Select(motion.Twinkle));

        var start = ToCanvas(sleeper.Transform.Position.Add(y: 2));
        yield return Over(3, t =>
        {
            Bubble.Transform.LocalScale = new(t);
            Vector2 drift = new(dreamHorizontalCurve.Evaluate(t), dreamVerticalCurve.Evaluate(t));
            Bubble.AnchoredPosition = start * (1 - t) + bubbleTravel * drift;
            dreamBlockerImage.Alpha = BlockerOpacity * t;
            dreamBubbleGroup.Alpha = t;
        });
        playing.Add(RunCoroutine(motion.Float(Bubble)));
    }

    /// <summary>Plays the dream's sound and makes the bubble wobble. Called when the player taps the bubble.</summary>
    public void PlayDreamSequenceAudio()
    {
        if (!TryAcceptTap(ref nextDreamTapTime)) return;
        Bedtime.PlaySFX(Bedtime.ActiveAnimal!.dreamAudio);
        Over(ref wobble, seconds: 1.5f, t => dreamBubbleScaleGroup.LocalScale = new(1 + .2f * dreamBubbleWobbleCurve.Evaluate(t)));
    }

    /// <summary>Coroutine that turns the dream bubble into a star, which flies up to the sky.</summary>
    /// <param name="position">Position of the star in the sky, in world space.</param>
    public IEnumerator<Wait> RevealStarAndFly(Vector3 position)
    {
        Bedtime.PlaySFX(AudioSFX.Star_Reveal);
        star.RevealStar();
        yield return Over(1, t => Bubble.Transform.LocalScale = new(1 - Ease.Default.Evaluate(t)));
        yield return Wait.Seconds(1);
        yield return Over(1, t => dreamBlockerImage.Alpha = BlockerOpacity * (1 - t));
        yield return Wait.Seconds(.2f);

        yield return TransitionToSky(position);
    }

    Wait TransitionToSky(Vector3 position)
    {
        Bedtime.PlaySFX(AudioSFX.Star_Transition);
        star.ShowIdle();
        var starRect = star.Require<UiRect>();
        var target = ToCanvas(position);
        return Over(1, t =>
        {
            starRect.AnchoredPosition = target * Easing.Circular.Out(t);
            starRect.Transform.LocalScale = new(float.Lerp(1, NightSkyStarScale, Ease.Default.Evaluate(t)));
        });
    }

    public void HandleStarTapped()
    {
        if (!TryAcceptTap(ref nextStarTapTime)) return;
        Bedtime.PlaySFX(AudioSFX.Star_Reveal);
        star.TapStar();
    }

    // Whether a tap on the dream is accepted. False for a tap within the cooldown after the previous one.
    static bool TryAcceptTap(ref double nextTapTime)
    {
        if (Time.Now < nextTapTime) return false;
        nextTapTime = Time.Now + TapCooldown;
        return true;
    }

    /// <summary>Immediately hides the dream bubble and its star. Coroutines waiting for the dream sequence still end on time.</summary>
    public void DisableCelebrationSequence()
    {
        foreach (var routine in playing) routine.Stop();
        playing.Clear();
        star.Object.IsActive = false;
        Bubble.Object.IsActive = false;
        dreamBlockerImage.Object.IsActive = false;
    }

    Vector2 ToCanvas(Vector3 point) => this.Require<UiRect>().PixelToLocal(Camera.GetCameraOf(this).ToScreen(point).AsVector2()) ?? default;
}
