namespace Mobbi.Test;

/// <summary>Sends a character to the tapped position on the floor.</summary>
public sealed class TapFloorNav : Component, IPointerClick
{
    public ComplexCharacter character = null!;

    public void OnPointerClick(PointerEvent pointer) => character.GoToPosition(pointer.WorldPosition);
}
