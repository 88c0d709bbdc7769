using Mobbi;

namespace Toybox.Toys.Effects;

/// <summary>
/// A celebration in front of everything, wherever the camera is: fireworks or stars from both sides in turn, or soap bubbles from below.
/// It ends when its place is left.
/// </summary>
/// <example when="Wins" seen="AmusementPark/Gears">
/// `Add&lt;CelebrationEffect&gt;()`, then `Emit(amount)`; `Add(FireworkEffects.Firework, position)` for a single one
/// </example>
public class CelebrationEffect : Component
{
    /// <summary>The picture is so many of its units high.</summary>
    public const float Height = 8;

    public const int BaseSortingOrder = 100;

    public enum Kind { Fireworks, Stars, Bubbles }

    public Kind kind;

    /// <summary>Seconds from one shot to the next.</summary>
    public float emissionDelay = .2f;

    public TransitionData? transitionData;

    public Coroutine Emit(int amount) => Run(EmitRoutine(amount));

    public IEnumerator<Wait> EmitRoutine(int amount)
    {
        for (int i = 0; i < amount && transitionData is not { IsActiveScene: false }; i++)
        {
            float side = (i % 2 == 0 ? -1 : 1) * Height / 2 * (Camera.Main?.Aspect ?? 1);
            var position = kind == Kind.Bubbles
                ? new Vector3(side * Chance.Range(0, .85f), -Height * .55f, 0) : new(side * .9f, Height * Chance.Range(-.15f, .12f), 0);
            AddRocket(Object.AddChild("Skyrocket", position));
            yield return Wait.Seconds(emissionDelay);
        }
    }

    public void Clear()
    {
        foreach (var shot in Transform.Children) shot.Object.Destroy();
    }

    /// <summary>Makes a shot of a new object.</summary>
    protected virtual void AddRocket(SceneObject shot) => shot.Add<FireworkRocket>(ConfigureRocket);

    /// <summary>Gives a shot the looks and the flight of its kind.</summary>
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
            shot.colours = [Tint.White];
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
        float distance = 2 * camera.Near;
        Transform.SetPose(camera.FromViewport(new(.5f, .5f, distance)), camera.Transform.Rotation);
        Transform.LocalScale = new(2 * (camera.OrthographicSize is null ? distance : 1) / camera.ProjectionScale / Height);
    }
}
