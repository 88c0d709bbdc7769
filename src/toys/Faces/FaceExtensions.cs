namespace Toybox.Toys.Faces;

/// <summary>
/// Extension properties for the facial expression of poses and models, as a <see cref="Face"/> instead of a sprite index.
/// </summary>
public static class FaceExtensions
{
    extension(Pose pose)
    {
        public Face? Face
        {
            get => (Face?)pose.FaceIndex;
            set => pose.FaceIndex = (int?)value;
        }
    }

    extension(RiggedModel model)
    {
        public Face Face
        {
            get => (Face)model.FaceIndex;
            set => model.FaceIndex = (int)value;
        }
    }
}
