using Mobbi.Tottle;

namespace Toybox.Examples;

/// <summary>Goes for the next walk as soon as the last one is over.</summary>
public sealed class Restless : Component
{
    const float Longest = 9;

    protected override void OnUpdate()
    {
        if (this.Get<MobbiTottle>() is { IsIdle: true } figure) figure.Wander(Chance.Between(Longest / 3, Longest));
    }
}
