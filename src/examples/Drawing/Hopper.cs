namespace Toybox.Examples;

/// <summary>Hops to and fro.</summary>
public sealed class Hopper : Component
{
    protected override void OnUpdate()
    {
        float now = (float)Time.Now;
        Transform.Position = new(7.5f + 2.5f * MathF.Sin(now * 2.1f), .5f + 2.4f * MathF.Abs(MathF.Sin(now * 4.2f)), -1.5f);
    }
}
