using Mobbi;

namespace Toybox.Toys.Faces;

/// <summary>
/// Shows the facial expressions of animation clips on a character's face. Encodes each expression as the position of a marker object, which
/// <see cref="AbstractHumanFace"/> reads.
/// </summary>
public sealed class AnimatedFace : Component
{
    RiggedModelRenderer? body;
    Animator? animator;
    AbstractHumanFace? face;
    Transform? marker;

    // Updates before the face component, because that component reads the marker.
    protected override int Order => -1;

    /// <summary>Returns the marker object whose position selects the facial expression. Created on first use.</summary>
    public Transform GetOrCreateMarker() => marker ??= CreateMarker();

    protected override void OnStarted()
    {
        body = this.Get<RiggedModelRenderer>();
        animator = this.Get<Animator>();
        face = this.Get<AbstractHumanFace>();
        marker ??= CreateMarker();
    }

    protected override void OnLateUpdate() => marker!.LocalPosition = GetExpression();

    /// <summary>Returns the current facial expression as a marker position: that of the animation, or the character's default.</summary>
    Vector3 GetExpression()
    {
        if (animator?.Pose.FaceIndex is { } animatedFaceIndex) return EncodeExpression(animatedFaceIndex);
        return face?.DefaultExpression ?? EncodeExpression(body!.RiggedModel.FaceIndex);
    }

    /// <summary>Converts a facial expression to a marker position.</summary>
    /// <param name="faceIndex">Sprite index of the expression in the sprite sheet of faces.</param>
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
