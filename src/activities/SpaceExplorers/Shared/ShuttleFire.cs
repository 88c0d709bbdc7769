namespace Mobbi.SpaceExplorers;

/// <summary>Engine flame of the shuttle, made up of three nested tongues that flicker independently.</summary>
public sealed class ShuttleFire : Component
{
    /// <summary>Duration of the flame's animation loop, in seconds.</summary>
    const float LoopSeconds = 64;

    public Transform[] tongues = [];

    float animatedFireTime;

    protected override void OnUpdate()
    {
        for (int i = 0; i < tongues.Length; i++)
        {
            float slowFlicker = MathF.Sin(animatedFireTime * (23 + 8 * i)) * .1f;
            float fastFlicker = MathF.Sin(animatedFireTime * (41 - 7 * i)) * .07f;
            float flicker = slowFlicker + fastFlicker;
            tongues[i].LocalScale = new(1 + flicker, 1 - flicker / 2, 1 - flicker / 2);
        }
        animatedFireTime = (animatedFireTime + Time.Delta) % LoopSeconds;
    }
}
