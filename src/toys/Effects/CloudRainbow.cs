using Mobbi;

namespace Toybox.Toys.Effects;

/// <summary>
/// Rainbow animation: a cloud pops up, and a rainbow grows from it to a second cloud and disappears again. Clouds and rainbow wobble when
/// tapped.
/// </summary>
/// <example section="Scenery and effects" seen="AirplaneAdventures/Flying">
/// `sceneObject.AddRainbow&lt;CloudRainbow&gt;(cloud)`, then `ShowRainbow()`
/// </example>
public class CloudRainbow : Component
{
    /// <summary>Horizontal distance from the rainbow's centre to each cloud, in local units.</summary>
    public const float FootDistance = (RainbowArc.InnerRadius + RainbowArc.OuterRadius) / 2;

    /// <summary>Left cloud, where the rainbow ends. The animation scales its parent.</summary>
    public ModelRenderer leftCloudRenderer = null!;

    /// <summary>Right cloud, where the rainbow starts. The animation moves and scales its parent.</summary>
    public ModelRenderer rightCloudRenderer = null!;

    public RainbowArc rainbowArc = null!;

    public KeyframeCurve scaleCurve = new((0, 1), (.4f, .8f), (.75f, 1.15f), (1, 1));
    public KeyframeCurve cloudWobbleCurve = new((0, 0), (.15f, 1), (.4f, -.7f), (.7f, .35f), (1, 0));

    public float cloudWobbleMagnitude = .15f;
    public float cloudWobbleDuration = .75f;
    public float innerJointWobbleMagnitude = .1f;
    public float outerJointWobbleMagnitude = .05f;

    const float PopUpSeconds = 1;
    const float ExtendSeconds = 1.5f;
    const float HoldSeconds = 1;
    const float RetractSeconds = 1.5f;
    const float ShrinkSeconds = .35f;

    // Names of the sounds for the rainbow, one of which is picked at random each time.
    static readonly string[] rainbowSounds = ["rainbow", "harp_gliss"];

    Coroutine? show;
    Coroutine? wobble;

    // Whether the first cloud of the rainbow is popping up.
    bool isPopping;
    Vector3 rightCloudPosition;

    /// <summary>Local position from which the first cloud pops up.</summary>
    protected virtual Vector3 PopStartPosition => new(FootDistance - 1, -1.5f, -.4f);

    RainbowCloud LeftCloud => new(leftCloudRenderer);

    RainbowCloud RightCloud => new(rightCloudRenderer);

    /// <summary>Starts the rainbow animation, or restarts it. Does nothing while the first cloud is popping up.</summary>
    public virtual void ShowRainbow()
    {
        if (!isPopping) Restart(ref show, AnimateRainbow());
    }

    public void HandleLeftCloudTap()
    {
        if (LeftCloud.IsVisible) BounceClouds(leftAmount: -1, rightAmount: 1);
    }

    public void HandleRightCloudTap()
    {
        if (RightCloud.IsVisible) BounceClouds(leftAmount: 1, rightAmount: -1);
    }

    public void HandleRainbowTap()
    {
        if (rainbowArc.IsShown) Wobble(.5f, .5f);
    }

    protected override void OnStarted() => rightCloudPosition = RightCloud.Anchor.LocalPosition;

    /// <summary>Called when the animation has ended and the rainbow and clouds have disappeared.</summary>
    protected virtual void HandleRainbowEnded() { }

    IEnumerator<Wait> AnimateRainbow()
    {
        // Duration and height of the slow upward movement during the animation.
        const float RiseSeconds = 6, RiseHeight = .5f;
        var initialPosition = Transform.LocalPosition;
        var rising = Transform.MoveLocalTo(RiseSeconds, y: initialPosition.Y + RiseHeight).WithEase(Ease.InOutQuad);
        try
        {
            LeftCloud.SetOpacity(0);
            RightCloud.SetOpacity(1);
            rainbowArc.ShowSection(0, 0);
            isPopping = true;
            yield return PopUpRightCloud();
            isPopping = false;
            Sound.Play(GameRandom.Pick(rainbowSounds), Transform);
            yield return ExtendRainbow();
            yield return Wait.Seconds(HoldSeconds);
            yield return RetractRainbow();
            yield return ShrinkLeftCloud();
            HandleRainbowEnded();
        }
        finally
        {
            isPopping = false;
            rising.Kill();
            Transform.LocalPosition = initialPosition;
        }
    }

    Coroutine PopUpRightCloud()
    {
        var from = PopStartPosition;
        var to = rightCloudPosition;
        return Over(PopUpSeconds, progress =>
        {
            float size = .25f + .75f * progress;
            float width = size * scaleCurve.Evaluate(progress);
            RightCloud.Anchor.LocalScale = new(width, size * (2 - width), size);
            var position = Vector3.Lerp(from, to, Easing.Cubic.InOut(progress));
            position.Y = Blend.Lerp(from.Y, to.Y, Easing.Back.Out(progress));
            RightCloud.Anchor.LocalPosition = position;
        });
    }

    /// <summary>Extends the rainbow from right to left and fades in the left cloud at its end.</summary>
    Coroutine ExtendRainbow() => Over(ExtendSeconds, progress =>
    {
        // Timing of the rainbow and the second cloud. The rainbow reaches the cloud just before the cloud has its full size.
        const float ArcSpeed = 1.4f, CloudStart = .5f, CloudEnd = .75f;
        float cloudProgress = Math.Clamp((progress - CloudStart) / (CloudEnd - CloudStart), 0, 1);
        rainbowArc.ShowSection(0, MathF.Min(ArcSpeed * progress, 1));
        LeftCloud.Anchor.LocalScale = new(.5f + .5f * Easing.Back.Out(cloudProgress));
        LeftCloud.SetOpacity(cloudProgress);
    });

    /// <summary>Shrinks the right cloud and retracts the rainbow from right to left.</summary>
    Coroutine RetractRainbow() => Over(RetractSeconds, progress =>
    {
        const float ArcSpeed = 1.3f, CloudSpeed = 3;
        rainbowArc.ShowSection(MathF.Min(ArcSpeed * progress, 1), 1);
        RightCloud.Shrink(MathF.Min(CloudSpeed * progress, 1));
        // The cloud fades out in the second half of its shrinking.
        RightCloud.SetOpacity(2 - 6 * progress);
    });

    Coroutine ShrinkLeftCloud() => Over(ShrinkSeconds, progress =>
    {
        LeftCloud.Shrink(progress);
        LeftCloud.SetOpacity(1 - progress);
    });

    /// <summary>Makes the clouds wobble in opposite directions, with a boing sound.</summary>
    /// <param name="leftAmount">1 if the left cloud grows first, -1 if it shrinks first.</param>
    void BounceClouds(float leftAmount, float rightAmount)
    {
        Sound.Play("sfx_boing_small", Transform);
        Wobble(leftAmount, rightAmount);
    }

    void Wobble(float leftAmount, float rightAmount)
    {
        Sound.Play(GameRandom.Pick(rainbowSounds), Transform);
        Over(ref wobble, cloudWobbleDuration, progress =>
        {
            float swing = cloudWobbleCurve.Evaluate(progress);
            LeftCloud.Stretch(1 + swing * leftAmount * cloudWobbleMagnitude);
            RightCloud.Stretch(1 + swing * rightAmount * cloudWobbleMagnitude);
            rainbowArc.SetEdgeScales(1 + swing * innerJointWobbleMagnitude, 1 - swing * outerJointWobbleMagnitude);
        });
    }
}
