namespace Mobbi.SpaceExplorers;

/// <summary>The flame of the engines: three tongues, each inside the last, that lick at a pace of their own.</summary>
public sealed class ShuttleFire : Component
{
    /// <summary>Seconds after which it begins anew.</summary>
    const float LoopSeconds = 64;

    public Transform[] tongues = [];

    float animatedFireTime;

    protected override void OnUpdate()
    {
        for (int i = 0; i < tongues.Length; i++)
        {
            float lick = MathF.Sin(animatedFireTime * (23 + 8 * i)) * .1f + MathF.Sin(animatedFireTime * (41 - 7 * i)) * .07f;
            tongues[i].LocalScale = new(1 + lick, 1 - lick / 2, 1 - lick / 2);
        }
        animatedFireTime = (animatedFireTime + Time.Delta) % LoopSeconds;
    }
}
