using Mobbi;

namespace Toybox.Toys.Faces;

/// <summary>Lets the faces that belong to movements move the mark that a printed face reads; the face itself has the last word.</summary>
public sealed class AnimatedFace : Component
{
    RiggedModelRenderer? body;
    Animator? animator;
    AbstractHumanFace? face;
    Transform? mark;

    // Before the face looks at it.
    protected override int Order => -1;

    public Transform Mark => mark ??= CreateMark();

    protected override void OnStarted()
    {
        (body, animator, face) = (this.Get<RiggedModelRenderer>(), this.Get<Animator>(), this.Get<AbstractHumanFace>());
        _ = Mark;
    }

    protected override void OnLateUpdate() =>
        mark!.LocalPosition = animator?.Pose.FaceCell is { } cell ? PlaceOf(cell)
            : face?.DefaultExpression ?? PlaceOf(body!.RiggedModel.FaceCell);

    static Vector3 PlaceOf(int cell) => HumanExpression.At(cell % 4, cell / 4);

    Transform CreateMark()
    {
        var rig = this.Require<RiggedModelRenderer>();
        var made = new SceneObject("Face mark", rig[Joint.Head]).Transform;
        made.LocalPosition = PlaceOf(rig.RiggedModel.FaceCell);
        return made;
    }
}
