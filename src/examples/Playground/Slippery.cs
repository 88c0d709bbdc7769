using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Toybox.Examples;

/// <summary>Slips out of any hand after a while, so that nobody floats for ever.</summary>
public sealed class Slippery : Component
{
    const float Shortest = 14, Longest = 24;

    float left;

    protected override void OnStarted() => this.Get<BaseProp>()!.OnAttached += (_, _) => left = Chance.Between(Shortest, Longest);

    protected override void OnUpdate()
    {
        var prop = this.Get<BaseProp>()!;
        if (prop.AttachPoint is not PropHoldPoint || prop.IsDragging || (left -= Time.Delta) > 0) return;
        Sound.Play("character_float", Transform);
        prop.Detach();
    }
}
