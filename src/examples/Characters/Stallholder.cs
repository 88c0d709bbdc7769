using Mobbi;

namespace Toybox.Examples;

/// <summary>Walks from one of his stations to the next when he is tapped, and holds what he is given.</summary>
public sealed class Stallholder : ComplexCharacter
{
    public List<Station> stations = [];

    int next;

    public override void OnTap(PointerEvent eventData)
    {
        Sound.Play("vo_character_laugh", Transform);
        SetExpression(2, HumanExpression.Laughing);
        GoToStation(stations[next++ % stations.Count]);
    }

    public override void HandleItemDragAttachedToCharacter(DraggableItem draggableItem) => Sound.Play("vo_character_gasp", Transform);

    public override void AssignItem(IHoldable holdableItem)
    {
        base.AssignItem(holdableItem);
        Sound.Play("vo_character_celebrate", Transform);
        SetExpression(2, HumanExpression.Happy);
    }
}
