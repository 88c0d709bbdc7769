namespace Toybox.Toys.Playthings;

/// <summary>
/// Extension methods for cloth that waves in the wind, such as a flag. The cloth is a chain of sections, each with its own joint.
/// </summary>
static class WavingCloth
{
    static readonly Joint[] joints = [Joint.Tail, Joint.TailMiddle, Joint.TailTip];

    /// <summary>Adds a waving cloth to the body of a model.</summary>
    /// <param name="position">Position where the first section is attached to the body.</param>
    /// <param name="section">Offset from each section to the next one.</param>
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

    /// <summary>Returns the animation tracks that make the cloth wave, one per section.</summary>
    /// <param name="rotateSection">Creates the animation track of a section. The arguments are its joint and its index.</param>
    public static IEnumerable<PoseTrack> Wave(Func<Joint, int, PoseTrack> rotateSection) => joints.Select(rotateSection);
}
