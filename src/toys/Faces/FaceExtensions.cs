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

    extension(RiggedModel model)
    {
        public Face Face
        {
            get => (Face)model.FaceCell;
            set => model.FaceCell = (int)value;
        }
    }
}
