using Mobbi;

namespace Toybox.Toys.Effects;

/// <summary>
/// Celebration effect in front of the main camera: fireworks or stars from both sides of the screen, or soap bubbles from below. Ends when
/// the player leaves the scene.
/// </summary>
/// <example section="Rewards" seen="AmusementPark/Gears">
/// `Add&lt;CelebrationEffect&gt;()`, then `Emit(amount)`; `Add(FireworkEffects.Firework, position)` for a single one
/// </example>
public class CelebrationEffect : Component
{
    /// <summary>Height of the screen in the effect's local space.</summary>
    public const float Height = 8;

    public const int BaseSortingOrder = 100;

    public enum Kind { Fireworks, Stars, Bubbles }

    public Kind kind;

    /// <summary>Delay between two rockets, stars or bubbles, in seconds.</summary>
    public float emissionDelay = .2f;

    public TransitionData? transitionData;

    public Coroutine Emit(int amount) => RunCoroutine(EmitRoutine(amount));

    public IEnumerator<Wait> EmitRoutine(int amount)
    {
        for (int i = 0; i < amount && transitionData is not { IsActiveScene: false }; i++)
        {
            float side = i % 2 == 0 ? -1 : 1;
            float edgeX = side * Height / 2 * (Camera.Main?.Aspect ?? 1);
            Object.AddChild("Skyrocket", GetStartPosition(edgeX)).Add<FireworkRocket>(ConfigureRocket);
            yield return Wait.Seconds(emissionDelay);
        }
    }

    public void Clear()
    {
        foreach (var rocket in Transform.Children) rocket.Object.Destroy();
    }

    protected override void OnStarted() => transitionData?.OnTransitionAway += Clear;

    protected override void OnLateUpdate()
    {
        if (Camera.Main is not { } camera) return;
        float distance = 2 * camera.NearPlane;
        Transform.SetPose(camera.FromViewport(new(.5f, .5f, distance)), camera.Transform.Rotation);
        bool isPerspective = camera.OrthographicSize is null;
        float viewHeight = 2 * (isPerspective ? distance : 1) / camera.ProjectionScale;
        Transform.LocalScale = new(viewHeight / Height);
    }

    /// <summary>Returns a random start position for a rocket, star or bubble.</summary>
    /// <param name="edgeX">X position of the left or right edge of the screen.</param>
    Vector3 GetStartPosition(float edgeX)
    {
        if (kind == Kind.Bubbles) return new(edgeX * GameRandom.Range(0, .85f), -Height * .55f, 0);
        return new(edgeX * .9f, Height * GameRandom.Range(-.15f, .12f), 0);
    }

    /// <summary>Turns a firework rocket into a star or bubble, depending on <see cref="kind"/>.</summary>
    void ConfigureRocket(FireworkRocket rocket)
    {
        switch (kind)
        {
            case Kind.Stars: ConfigureStar(rocket); break;
            case Kind.Bubbles: ConfigureBubble(rocket); break;
        }
    }

    static void ConfigureStar(FireworkRocket star)
    {
        star.pictures = [FireworkEffects.Star];
        star.colours = [Palette.Honey];
        star.size = (.8f, 1.4f);
        star.speedRange = (5, 8.5f);
        star.shootingDuration = (1, 2);
        star.gravity = 6;
        star.spinSpeed = 120;
        star.burstSize = .45f;
        star.burstSound = "sfx_default_star_pop";
    }

    static void ConfigureBubble(FireworkRocket bubble)
    {
        bubble.pictures = [ParticleArt.Bubble];
        bubble.colours = [RgbaColour.White];
        bubble.size = (1, 2);
        bubble.scaleUpDuration = (.2f, .8f);
        bubble.speedRange = (3, 6);
        bubble.shootingDuration = (3, 6);
        bubble.direction = new(0, .6f);
        bubble.gravity = .5f;
        bubble.spinSpeed = 0;
        bubble.wobbleAmount = .07f;
        bubble.hasTail = false;
        bubble.burstSize = .3f;
        bubble.burstSound = "bubble_pop";
    }
}
