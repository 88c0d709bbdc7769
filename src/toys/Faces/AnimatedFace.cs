using Mobbi;

namespace Toybox.Toys.Faces;

/// <summary>
/// Component that applies the facial expressions of animation clips to a character's face. It encodes each expression as the position of a
/// marker object, which the character's <see cref="AbstractHumanFace"/> reads.
/// </summary>
public sealed class AnimatedFace : Component
{
    RiggedModelRenderer? body;
    Animator? animator;
    AbstractHumanFace? face;
    Transform? marker;

    // Updates before the face component, because that component reads the marker.
    protected override int Order => -1;

    /// <summary>Returns the marker whose position selects the facial expression. The first call creates it.</summary>
    public Transform GetOrCreateMarker() => marker ??= CreateMarker();

    protected override void OnStarted()
    {
        body = this.Get<RiggedModelRenderer>();
        animator = this.Get<Animator>();
        face = this.Get<AbstractHumanFace>();
        marker ??= CreateMarker();
    }

    protected override void OnLateUpdate() => marker!.LocalPosition = GetExpression();

    /// <summary>Returns the expression of the animation, or else the character's usual one, as a marker position.</summary>
    Vector3 GetExpression()
    {
        if (animator?.Pose.FaceIndex is { } animatedFaceIndex) return EncodeExpression(animatedFaceIndex);
        return face?.DefaultExpression ?? EncodeExpression(body!.RiggedModel.FaceIndex);
    }

    /// <summary>Returns the marker position that encodes an expression.</summary>
    /// <param name="faceIndex">Index of the expression in the sprite sheet of the face.</param>
    static Vector3 EncodeExpression(int faceIndex) =>
        HumanExpression.FromCell(faceIndex % PictureGrid.Columns, faceIndex / PictureGrid.Columns);

    Transform CreateMarker()
    {
        var rig = this.Require<RiggedModelRenderer>();
        var newMarker = new SceneObject(name: "Face mark", rig[Joint.Head]).Transform;
        newMarker.LocalPosition = EncodeExpression(rig.RiggedModel.FaceIndex);
        return newMarker;
    }
}
