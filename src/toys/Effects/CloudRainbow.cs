using Mobbi;

namespace Toybox.Toys.Effects;

/// <summary>
/// Rainbow between two clouds: a cloud pops up, and a rainbow grows from it to a second cloud and disappears. The clouds and the rainbow
/// wobble when tapped.
/// </summary>
/// <example section="Scenery and effects" seen="AirplaneAdventures/Flying">
/// `sceneObject.AddRainbow&lt;CloudRainbow&gt;(cloud)`, then `ShowRainbow()`
/// </example>
public class CloudRainbow : Component
{
    /// <summary>Horizontal distance from the centre of the rainbow to each cloud.</summary>
    public const float FootDistance = (RainbowArc.InnerRadius + RainbowArc.OuterRadius) / 2;

    /// <summary>Renderer of the left cloud, at the end of the rainbow. The animation moves and scales its parent.</summary>
    public ModelRenderer leftCloudRenderer = null!;

    /// <summary>Renderer of the right cloud, at the start of the rainbow. The animation moves and scales its parent.</summary>
    public ModelRenderer rightCloudRenderer = null!;

    public RainbowArc rainbowArc = null!;

    public KeyframeCurve scaleCurve = new((0, 1), (.4f, .8f), (.75f, 1.15f), (1, 1));
    public KeyframeCurve cloudWobbleCurve = new((0, 0), (.15f, 1), (.4f, -.7f), (.7f, .35f), (1, 0));

    public float cloudWobbleMagnitude = .15f;
    public float cloudWobbleDuration = .75f;
    public float innerJointWobbleMagnitude = .1f;
    public float outerJointWobbleMagnitude = .05f;

    /// <summary>Names of the rainbow's sounds, of which a random one plays each time.</summary>
    public string[] rainbowSounds = ["rainbow", "harp_gliss"];

    public string cloudPuffSound = "sfx_boing_small";

    Coroutine? show;
    Coroutine? wobble;
    Vector3 rightCloudPosition;

    /// <summary>Local position from which the first cloud pops up.</summary>
    protected virtual Vector3 PopStartPosition => new(FootDistance - 1, -1.5f, -.4f);

    /// <summary>Whether the first cloud is popping up. Meanwhile, <see cref="ShowRainbow"/> has no effect.</summary>
    protected bool IsPopping { get; private set; }

    Transform LeftCloudParent => leftCloudRenderer.Transform.Parent!;

    Transform RightCloudParent => rightCloudRenderer.Transform.Parent!;

    /// <summary>Starts the rainbow, or restarts it if it is already visible. Has no effect while the first cloud is popping up.</summary>
    public virtual void ShowRainbow()
    {
        if (!IsPopping) Restart(ref show, AnimateRainbowCoroutine());
    }

    public void HandleLeftCloudTap()
    {
        if (leftCloudRenderer.Opacity >= .5f) Wobble(-1, 1, puffs: true);
    }

    public void HandleRightCloudTap()
    {
        if (rightCloudRenderer.Opacity >= .5f) Wobble(1, -1, puffs: true);
    }

    public void HandleRainbowTap()
    {
        if (rainbowArc.IsShown) Wobble(.5f, .5f, puffs: false);
    }

    protected override void OnStarted() => rightCloudPosition = RightCloudParent.LocalPosition;

    /// <summary>Called when the last cloud has disappeared.</summary>
    protected virtual void HandleEnd() { }

    static void Fade(ModelRenderer cloud, float opacity)
    {
        cloud.Opacity = Math.Clamp(opacity, 0, 1);
        cloud.Role = opacity < 1 ? RenderRole.Transparent : RenderRole.Backdrop;
        cloud.Object.IsActive = opacity > 0;
    }

    IEnumerator<Wait> AnimateRainbowCoroutine()
    {
        var rising = Transform.MoveLocalTo(6, y: Transform.LocalPosition.Y + .5f).WithEase(Ease.InOutQuad);
        var home = Transform.LocalPosition;
        try
        {
            Fade(leftCloudRenderer, 0);
            Fade(rightCloudRenderer, 1);
            rainbowArc.ShowSection(0, 0);
            IsPopping = true;
            var from = PopStartPosition;
            yield return Over(1, p =>
            {
                float size = .25f + .75f * p;
                float width = size * scaleCurve.Evaluate(p);
                RightCloudParent.LocalScale = new(width, size * (2 - width), size);
                RightCloudParent.LocalPosition = Vector3.Lerp(from, rightCloudPosition, Easing.Cubic.InOut(p)) with
                {
                    Y = Blend.Lerp(from.Y, rightCloudPosition.Y, Easing.Back.Out(p)),
                };
            });
            IsPopping = false;
            Sound.Play(GameRandom.Pick(rainbowSounds), Transform);
            yield return Over(1.5f, p =>
            {
                float grown = Math.Clamp(4 * p - 2, 0, 1);
                rainbowArc.ShowSection(0, MathF.Min(1.4f * p, 1));
                LeftCloudParent.LocalScale = new(.5f + .5f * Easing.Back.Out(grown));
                Fade(leftCloudRenderer, grown);
            });
            yield return Wait.Seconds(1);
            yield return Over(1.5f, p =>
            {
                rainbowArc.ShowSection(MathF.Min(1.3f * p, 1), 1);
                RightCloudParent.LocalScale = new(1 - .5f * Easing.Back.In(MathF.Min(3 * p, 1)));
                Fade(rightCloudRenderer, 2 - 6 * p);
            });
            yield return Over(.35f, p =>
            {
                LeftCloudParent.LocalScale = new(1 - .5f * Easing.Back.In(p));
                Fade(leftCloudRenderer, 1 - p);
            });
            HandleEnd();
        }
        finally
        {
            IsPopping = false;
            rising.Kill();
            Transform.LocalPosition = home;
        }
    }

    void Wobble(float left, float right, bool puffs)
    {
        if (puffs) Sound.Play(cloudPuffSound, Transform);
        Sound.Play(GameRandom.Pick(rainbowSounds), Transform);
        Over(ref wobble, cloudWobbleDuration, t =>
        {
            float swing = cloudWobbleCurve.Evaluate(t);
            leftCloudRenderer.Transform.LocalScale = new(1 + swing * left * cloudWobbleMagnitude);
            rightCloudRenderer.Transform.LocalScale = new(1 + swing * right * cloudWobbleMagnitude);
            rainbowArc.SetEdgeScales(1 + swing * innerJointWobbleMagnitude, 1 - swing * outerJointWobbleMagnitude);
        });
    }
}
