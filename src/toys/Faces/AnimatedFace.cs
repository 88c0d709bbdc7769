using Mobbi;

namespace Toybox.Toys.Faces;

/// <summary>
/// Shows the facial expressions of animation clips on a printed face. The clip's expression sets the position of a marker object, which the
/// face component reads.
/// </summary>
public sealed class AnimatedFace : Component
{
    RiggedModelRenderer? body;
    Animator? animator;
    AbstractHumanFace? face;
    Transform? marker;

    // Updates before the face component, which reads the marker.
    protected override int Order => -1;

    /// <summary>Returns the marker whose position selects the facial expression. The first call creates it.</summary>
    public Transform GetOrCreateMarker() => marker ??= CreateMarker();

    protected override void OnStarted()
    {
        body = this.Get<RiggedModelRenderer>();
        animator = this.Get<Animator>();
        face = this.Get<AbstractHumanFace>();
        GetOrCreateMarker();
    }

    protected override void OnLateUpdate()
    {
        if (animator?.Pose.FaceIndex is { } cell) marker!.LocalPosition = GetFacePosition(cell);
        else marker!.LocalPosition = face?.DefaultExpression ?? GetFacePosition(body!.RiggedModel.FaceIndex);
    }

    static Vector3 GetFacePosition(int cell) => HumanExpression.FromCell(cell % 4, cell / 4);

    Transform CreateMarker()
    {
        var rig = this.Require<RiggedModelRenderer>();
        var marker = new SceneObject(name: "Face mark", rig[Joint.Head]).Transform;
        marker.LocalPosition = GetFacePosition(rig.RiggedModel.FaceIndex);
        return marker;
    }
}
