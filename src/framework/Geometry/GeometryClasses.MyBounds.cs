namespace Mobbi;

public static partial class GeometryClasses
{
    /// <summary>Axis-aligned 2D bounding box. A class rather than a struct, so that all references see changes.</summary>
    public sealed class MyBounds(Vector2 minPoint, Vector2 maxPoint)
    {
        public Vector2 min = minPoint;
        public Vector2 max = maxPoint;
        public Vector2 center = (minPoint + maxPoint) / 2;

        public MyBounds(MyBounds copyBounds) : this(copyBounds.min, copyBounds.max) => center = copyBounds.center;

        /// <summary>Sets the minimum and maximum corners of the bounding box. Does not update its centre.</summary>
        public void SetMinMax(Vector2 minPoint, Vector2 maxPoint)
        {
            min = minPoint;
            max = maxPoint;
        }

        public void SetMinMaxAndCenter(Vector2 minPoint, Vector2 maxPoint)
        {
            SetMinMax(minPoint, maxPoint);
            center = (min + max) / 2;
        }
    }
}
