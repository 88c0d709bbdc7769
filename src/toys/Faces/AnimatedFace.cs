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

    public Transform Mark => marker ??= CreateMark();

    protected override void OnStarted()
    {
        body = this.Get<RiggedModelRenderer>();
        animator = this.Get<Animator>();
        face = this.Get<AbstractHumanFace>();
        // Creates the marker.
        _ = Mark;
    }

    protected override void OnLateUpdate()
    {
        if (animator?.Pose.FaceCell is { } cell) marker!.LocalPosition = PositionOf(cell);
        else marker!.LocalPosition = face?.DefaultExpression ?? PositionOf(body!.RiggedModel.FaceCell);
    }

    static Vector3 PositionOf(int cell) => HumanExpression.At(cell % 4, cell / 4);

    Transform CreateMark()
    {
        var rig = this.Require<RiggedModelRenderer>();
        var marker = new SceneObject("Face mark", rig[Joint.Head]).Transform;
        marker.LocalPosition = PositionOf(rig.RiggedModel.FaceCell);
        return marker;
    }
}
