namespace Toybox.Toys.Scenery;

/// <summary>Lets the tongues of a <see cref="Flame"/> dance, and its light with them.</summary>
public sealed class Flicker : Component
{
    public readonly List<Transform> tongues = [];
    public Glow glow = null!;

    /// <summary>0 is out, 1 as it was made, more is a blaze. The flame follows within half a second.</summary>
    public float strength = 1;

    /// <summary>How fast it dances: more for a fire that is stirred.</summary>
    public float pace = 1;

    float shown, phase;

    protected override void OnStarted()
    {
        shown = strength;
        phase = Transform.Position.X * 7.3f + Transform.Position.Y * 3.1f;
        Dance();
    }

    protected override void OnUpdate()
    {
        shown += Math.Clamp(strength - shown, -2.5f * Time.Delta, 2.5f * Time.Delta);
        phase += (pace - 1) * Time.Delta;
        Dance();
    }

    void Dance()
    {
        float time = (float)(Time.Now % 3600) + phase;
        for (int i = 0; i < tongues.Count; i++)
        {
            float leap = Unsteady(time + i * 1.7f);
            tongues[i].Object.IsActive = shown > 0;
            tongues[i].LocalScale = MathF.Max(shown, .01f) * new Vector3(1 - .07f * leap, 1 + .15f * leap, 1);
            tongues[i].LocalRotation = Angle.Euler(0, 0, 6 * Unsteady(time * .6f + i * .4f));
        }
        // The light wavers only a little: a whole picture must never flash.
        glow.Intensity = shown * (1 + .08f * Unsteady(time * .7f));
    }

    static float Unsteady(float time) => .65f * MathF.Sin(time * 7) + .35f * MathF.Sin(time * 12.3f + 1);
}
