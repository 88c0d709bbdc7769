using Mobbi;

namespace Toybox.Examples;

/// <summary>Rocks on the waves, and harder when it is tapped.</summary>
public sealed class Afloat : AbstractTappable
{
    float height, excitement;

    protected override void OnStarted() => height = Transform.Position.Y;

    protected override void HandleTap()
    {
        excitement = 1;
        Sound.Play("boat_horn", Transform);
        SplashController.Instance?.SplashAt(Transform.Position.With(y: .1f) + new Vector3(-2, 0, -.6f), 1);
    }

    protected override void OnUpdate()
    {
        excitement = MathF.Max(excitement - Time.Delta / 2.5f, 0);
        float time = (float)Time.Now;
        Transform.Position = Transform.Position.With(y: height + .08f * MathF.Sin(time * 1.3f));
        Transform.LocalAngles = new(2 * MathF.Sin(time * 1.1f), 96, (2.5f + 9 * excitement) * MathF.Sin(time * (1.5f + 0 * excitement)));
    }
}
