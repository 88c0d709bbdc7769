namespace Mobbi.Test;

/// <summary>Component that makes a character walk to the tapped position on the floor.</summary>
public sealed class TapFloorNav : Component, IPointerClick
{
    public ComplexCharacter character = null!;

    public void OnPointerClick(PointerEvent pointer) => character.GoToPosition(pointer.WorldPosition);
}
