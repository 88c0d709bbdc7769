namespace Mobbi.SoundsOfSummer;

/// <summary>Somebody who spends the summer here, and stays in the picture wherever a finger drags.</summary>
public class Tottle_SOSU : SkittishTottle
{
    const float EdgeWidth = .6f;

    public override (Vector3 Position, Quaternion Rotation) ModifyDragPositionAndRotation(Vector3 position, Quaternion rotation)
    {
        var eye = Camera.Of(this);
        float left = eye.LeftEdge(position, -EdgeWidth).X, right = eye.RightEdge(position, -EdgeWidth).X;
        return (position with { X = Math.Clamp(position.X, left, MathF.Max(left, right)) }, rotation);
    }
}
