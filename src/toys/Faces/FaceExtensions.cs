namespace Toybox.Toys.Faces;

/// <summary>
/// Properties that get and set the facial expression of poses and models as a <see cref="Face"/> instead of a sprite index.
/// </summary>
public static class FaceExtensions
{
    extension(Pose pose)
    {
        public Face? Face
        {
            get => (Face?)pose.FaceCell;
            set => pose.FaceCell = (int?)value;
        }
    }

    extension(RiggedModel model)
    {
        public Face Face
        {
            get => (Face)model.FaceCell;
            set => model.FaceCell = (int)value;
        }
    }
}
