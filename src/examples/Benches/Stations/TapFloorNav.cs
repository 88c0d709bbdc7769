namespace Mobbi.Test;

/// <summary>Tap-to-move control: a character walks to the tapped position on the floor.</summary>
public sealed class TapFloorNav : Component, IPointerClick
{
    public ComplexCharacter character = null!;

    public void OnPointerClick(PointerEvent pointer) => character.GoToPosition(pointer.WorldPosition);
}
