namespace Toybox;

/// <summary>Printed face of a rigged model: selects its expression, and whether its eyes are closed.</summary>
sealed class RigFace
{
    bool poseShutsEyes;

    /// <summary>Index of the facial expression from the current pose.</summary>
    public int PoseIndex { get; set; }

    /// <inheritdoc cref="RiggedModelRenderer.FaceOverride"/>
    public int? Override { get; set; }

    /// <summary>Whether the eyes stay closed, regardless of the pose and the material.</summary>
    public bool KeepsEyesShut { get; set; }

    public void ApplyPose(Pose pose, RiggedModel model)
    {
        PoseIndex = pose.FaceIndex ?? model.FaceIndex;
        poseShutsEyes = pose.AreEyesShut;
    }

    /// <summary>Returns the index of the visible facial expression.</summary>
    /// <param name="face">Printed face of the model, or null.</param>
    public int GetIndex(in Surface surface, PrintedFace? face)
    {
        if (Override is { } index) return index;
        var area = surface.TextureArea;
        bool isSelectedByMaterial = area.Width < 1;
        return isSelectedByMaterial && face is not null ? face.EyesOpen.CellAt(area) : PoseIndex;
    }

    /// <summary>Returns whether the eyes are closed.</summary>
    /// <param name="face">Printed face of the model, or null.</param>
    public bool AreEyesShut(in Surface surface, PrintedFace? face)
    {
        bool isShutByMaterial = surface.Texture is { } texture && texture == face?.EyesShut.Texture;
        return KeepsEyesShut || poseShutsEyes || isShutByMaterial;
    }
}
