using Mobbi;

namespace Toybox.Toys.Effects;

/// <summary>
/// Celebration in front of the main camera: fireworks or stars from both sides of the screen, or soap bubbles from below. Ends when the
/// player leaves the scene.
/// </summary>
/// <example section="Rewards" seen="AmusementPark/Gears">
/// `Add&lt;CelebrationEffect&gt;()`, then `Emit(amount)`; `Add(FireworkEffects.Firework, position)` for a single one
/// </example>
public class CelebrationEffect : Component
{
    /// <summary>Height of the screen in local units.</summary>
    public const float Height = 8;

    public const int BaseSortingOrder = 100;

    public enum Kind { Fireworks, Stars, Bubbles }

    public Kind kind;

    /// <summary>Delay between two rockets, in seconds.</summary>
    public float emissionDelay = .2f;

    public TransitionData? transitionData;

    public Coroutine Emit(int amount) => RunCoroutine(EmitRoutine(amount));

    public IEnumerator<Wait> EmitRoutine(int amount)
    {
        for (int i = 0; i < amount && transitionData is not { IsActiveScene: false }; i++)
        {
            float side = (i % 2 == 0 ? -1 : 1) * Height / 2 * (Camera.Main?.Aspect ?? 1);
            AddRocket(Object.AddChild("Skyrocket", GetStartPosition(side)));
            yield return Wait.Seconds(emissionDelay);
        }
    }

    /// <summary>Returns a random start position for a rocket.</summary>
    /// <param name="side">X coordinate of the left or right edge of the screen.</param>
    Vector3 GetStartPosition(float side) => kind == Kind.Bubbles
        ? new(side * GameRandom.Range(0, .85f), -Height * .55f, 0)
        : new(side * .9f, Height * GameRandom.Range(-.15f, .12f), 0);

    public void Clear()
    {
        foreach (var shot in Transform.Children) shot.Object.Destroy();
    }

    /// <summary>Adds the rocket component to a new object.</summary>
    protected virtual void AddRocket(SceneObject shot) => shot.Add<FireworkRocket>(ConfigureRocket);

    /// <summary>Sets the appearance and the flight of a rocket according to <see cref="kind"/>.</summary>
    protected void ConfigureRocket(FireworkRocket shot)
    {
        if (kind == Kind.Stars)
        {
            shot.pictures = [FireworkEffects.Star];
            shot.colours = [Palette.Honey];
            shot.size = (.8f, 1.4f);
            shot.speedRange = (5, 8.5f);
            shot.shootingDuration = (1, 2);
            shot.fall = 6;
            shot.spinSpeed = 120;
            shot.burstSize = .45f;
            shot.burstSound = "sfx_default_star_pop";
        }
        else if (kind == Kind.Bubbles)
        {
            shot.pictures = [ParticleArt.Bubble];
            shot.colours = [RgbaColour.White];
            shot.size = (1, 2);
            shot.scaleUpDuration = (.2f, .8f);
            shot.speedRange = (3, 6);
            shot.shootingDuration = (3, 6);
            shot.direction = new(0, .6f);
            shot.fall = .5f;
            shot.spinSpeed = 0;
            shot.wobble = .07f;
            shot.burstSize = .3f;
            shot.burstSound = "bubble_pop";
        }
    }

    protected override void OnStarted() => transitionData?.OnTransitionAway += Clear;

    protected override void OnLateUpdate()
    {
        if (Camera.Main is not { } camera) return;
        float distance = 2 * camera.NearPlane;
        Transform.SetPose(camera.FromViewport(new(.5f, .5f, distance)), camera.Transform.Rotation);
        float viewHeight = 2 * (camera.OrthographicSize is null ? distance : 1) / camera.ProjectionScale;
        Transform.LocalScale = new(viewHeight / Height);
    }
}
