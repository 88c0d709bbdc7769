namespace Mobbi.TrainSetGo.Authoring;

/// <summary>Spline node with a handle on either side.</summary>
public class BezierNode : Component
{
    /// <summary>Incoming handle: control point of the curve that ends at the node.</summary>
    public Transform tangentLeft = null!;

    /// <summary>Outgoing handle: control point of the curve that starts at the node.</summary>
    public Transform tangentRight = null!;

    public Vector3 TangentLeft => tangentLeft.Position;

    public Vector3 TangentRight => tangentRight.Position;

    public Vector3 NodePosition => Transform.Position;

    protected override void OnUpdate()
    {
        DebugLines.Draw(NodePosition, TangentLeft, RgbaColour.White);
        DebugLines.Draw(NodePosition, TangentRight, RgbaColour.White);
    }
}
