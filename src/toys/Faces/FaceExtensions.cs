namespace Toybox.Toys.Faces;

/// <summary>Lets clips and casts speak of faces by name, where the engine counts cells.</summary>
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

    extension(RiggedModel puppet)
    {
        public Face Face
        {
            get => (Face)puppet.FaceCell;
            set => puppet.FaceCell = (int)value;
        }
    }
}
