namespace Toybox.Toys.Faces;

/// <summary>Lets poses and models use a <see cref="Face"/> where the engine has the index of a sprite.</summary>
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
