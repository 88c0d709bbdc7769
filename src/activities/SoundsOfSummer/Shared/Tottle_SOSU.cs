namespace Mobbi.SoundsOfSummer;

/// <summary>Somebody who spends the summer here, and stays in the picture wherever a finger drags.</summary>
public class Tottle_SOSU : SkittishTottle
{
    const float EdgeWidth = .6f;

    public override (Vector3 Position, Quaternion Rotation) ModifyDragPositionAndRotation(Vector3 position, Quaternion rotation) =>
        (Camera.Of(this).Inside(position, EdgeWidth), rotation);
}
