namespace Toybox.Toys.Scenery;

/// <summary>Lets the tongues of a <see cref="Flame"/> dance, and its light with them.</summary>
public sealed class Flicker : Component
{
    public readonly List<Transform> tongues = [];
    public Glow glow = null!;

    /// <summary>0 is out, 1 as it was made, more is a blaze. The flame follows within half a second.</summary>
    public float strength = 1;

    /// <summary>How fast it dances: more for a fire that is stirred.</summary>
    public float speed = 1;

    float currentStrength;
    float phase;

    protected override void OnStarted()
    {
        currentStrength = strength;
        phase = Transform.Position.X * 7.3f + Transform.Position.Y * 3.1f;
        Dance();
    }

    protected override void OnUpdate()
    {
        currentStrength += Math.Clamp(strength - currentStrength, -2.5f * Time.Delta, 2.5f * Time.Delta);
        phase += (speed - 1) * Time.Delta;
        Dance();
    }

    void Dance()
    {
        float time = (float)(Time.Now % 3600) + phase;
        for (int i = 0; i < tongues.Count; i++)
        {
            float leap = FlickerAt(time + i * 1.7f);
            tongues[i].Object.IsActive = currentStrength > 0;
            tongues[i].LocalScale = MathF.Max(currentStrength, .01f) * new Vector3(1 - .07f * leap, 1 + .15f * leap, 1);
            tongues[i].LocalRotation = Angle.Euler(0, 0, 6 * FlickerAt(time * .6f + i * .4f));
        }
        // The light wavers only a little: a whole picture must never flash.
        glow.Intensity = currentStrength * (1 + .08f * FlickerAt(time * .7f));
    }

    static float FlickerAt(float time) => .65f * MathF.Sin(time * 7) + .35f * MathF.Sin(time * 12.3f + 1);
}
