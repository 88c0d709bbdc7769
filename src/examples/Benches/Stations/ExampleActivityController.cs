namespace Mobbi.Test;

/// <summary>Whoever comes to a station puts down what he holds, or takes what lies there.</summary>
public sealed class ExampleActivityController : Component
{
    public void ExampleCharacterReachedStation(Station station, ComplexCharacter character)
    {
        var held = character.ItemHoldParent?.Object.GetBelow<IHoldable>();
        var lying = station.StationPeg?.Object.GetBelow<IHoldable>();
        if (held is not null && lying is null)
        {
            character.ReleaseItem();
            station.AssignItem(held.Transform.Object);
        }
        else if (held is null && lying is not null) character.AssignItem(lying);
    }
}
