namespace Mobbi.SummerAdventure;

/// <summary>Dragging state of a conga dancer, which hangs directly below the pointer no matter where the player grabbed it.</summary>
sealed class CongaAnimalDraggingState : DraggingState
{
    protected override bool KeepsPointerOffset => false;
}
