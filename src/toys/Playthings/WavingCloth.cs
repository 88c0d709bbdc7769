namespace Toybox.Toys.Playthings;

/// <summary>Cloth that flutters in the wind, such as a flag. Each of its sections hangs on the previous one.</summary>
static class WavingCloth
{
    static readonly Joint[] joints = [Joint.Tail, Joint.TailMiddle, Joint.TailTip];

    /// <summary>Adds the cloth to the body joint of a model.</summary>
    /// <param name="position">Position at which the first section is attached to the body.</param>
    /// <param name="section">Offset from the start of a section to its end.</param>
    /// <param name="drawSection">Draws a section. The second argument is its index.</param>
    public static void AddWavingCloth(this RiggedModel model, Vector3 position, Vector3 section, Action<MeshBuilder, int> drawSection)
    {
        model.AddBone(joints[0], Joint.Body, position);
        model.AddPart(joints[0], Model.Create(mesh => drawSection(mesh, 0)));
        for (int i = 1; i < joints.Length; i++)
        {
            int index = i;
            model.AddBone(joints[i], joints[i - 1], section);
            model.AddPart(joints[i], Model.Create(mesh => drawSection(mesh, index)));
        }
    }

    /// <summary>Creates the animation of the cloth.</summary>
    /// <param name="rotateSection">Returns the animation of a section from its joint and its index.</param>
    public static IEnumerable<PoseTrack> Wave(Func<Joint, int, PoseTrack> rotateSection) => joints.Select(rotateSection);
}
