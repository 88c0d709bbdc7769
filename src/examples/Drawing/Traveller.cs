namespace Toybox.Examples;

/// <summary>Glides to the far end and back.</summary>
public sealed class Traveller : Component
{
    const float There = 12;

    protected override void OnUpdate()
    {
        float share = .5f - .5f * MathF.Cos((float)Time.Now / There * MathF.PI);
        Transform.Position = Transform.Position with { X = share * 2 * Grid.Neighbour };
    }
}
