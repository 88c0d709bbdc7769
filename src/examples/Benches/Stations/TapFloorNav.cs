namespace Mobbi.Test;

/// <summary>A floor that sends somebody to where it is tapped.</summary>
public sealed class TapFloorNav : Component, IPointerClick
{
    public ComplexCharacter character = null!;

    public void OnPointerClick(PointerEvent pointer) => character.GoToPosition(pointer.WorldPosition);
}
