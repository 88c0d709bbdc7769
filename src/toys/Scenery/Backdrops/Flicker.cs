namespace Toybox.Toys.Scenery;

/// <summary>Animates a <see cref="Flame"/> and its light.</summary>
public sealed class Flicker : Component
{
    public readonly List<Transform> tongues = [];
    public Glow glow = null!;

    /// <summary>Relative size of the fire, from 0 for no fire to 1 for the normal size. Changes are smoothed.</summary>
    public float strength = 1;

    /// <summary>Speed multiplier for the flickering. 1 is the normal speed.</summary>
    public float speed = 1;

    const float StrengthChangePerSecond = 2.5f;

    float currentStrength;

    // Offset between the time of the flame animation and the game's time, in seconds. It grows while the fire flickers faster than normal.
    float timeOffset;

    protected override void OnStarted()
    {
        currentStrength = strength;
        timeOffset = Transform.Position.X * 7.3f + Transform.Position.Y * 3.1f;
        UpdateFlames();
    }

    protected override void OnUpdate()
    {
        float maxChange = StrengthChangePerSecond * Time.Delta;
        currentStrength += Math.Clamp(strength - currentStrength, -maxChange, maxChange);
        timeOffset += (speed - 1) * Time.Delta;
        UpdateFlames();
    }

    void UpdateFlames()
    {
        float time = (float)(Time.Now % 3600) + timeOffset;
        for (int i = 0; i < tongues.Count; i++)
        {
            float stretch = GetFlicker(time + i * 1.7f);
            tongues[i].Object.IsActive = currentStrength > 0;
            tongues[i].LocalScale = MathF.Max(currentStrength, .01f) * new Vector3(1 - .07f * stretch, 1 + .15f * stretch, 1);
            tongues[i].LocalRotation = Angle.Euler(0, 0, 6 * GetFlicker(time * .6f + i * .4f));
        }
        // The light varies only slightly, so that the screen never flashes.
        glow.Intensity = currentStrength * (1 + .08f * GetFlicker(time * .7f));
    }

    static float GetFlicker(float time) => .65f * MathF.Sin(time * 7) + .35f * MathF.Sin(time * 12.3f + 1);
}
