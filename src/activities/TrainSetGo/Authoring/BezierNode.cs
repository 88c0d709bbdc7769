namespace Mobbi.TrainSetGo.Authoring;

/// <summary>A point that a spline runs through, with a handle to either side.</summary>
public class BezierNode : Component
{
    /// <summary>Where the spline comes from, and where it goes.⧉2</summary>
    public Transform tangentLeft = null!;
    public Transform tangentRight = null!;

    public Vector3 TangentLeft => tangentLeft.Position;

    public Vector3 TangentRight => tangentRight.Position;

    public Vector3 NodePosition => Transform.Position;

    protected override void OnUpdate()
    {
        DebugLines.Draw(NodePosition, TangentLeft, Tint.White);
        DebugLines.Draw(NodePosition, TangentRight, Tint.White);
    }
}
