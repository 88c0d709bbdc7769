namespace Mobbi.SummerAdventure;

/// <summary>Dragging state in which the dancer hangs directly below the pointer, wherever the player grabbed it.</summary>
sealed class CongaAnimalDraggingState : DraggingState
{
    protected override bool KeepsPointerOffset => false;
}
