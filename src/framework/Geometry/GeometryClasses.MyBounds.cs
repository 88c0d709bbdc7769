namespace Mobbi;

public static partial class GeometryClasses
{
    /// <summary>A box in the plane. Whoever holds it sees its changes.</summary>
    public sealed class MyBounds(Vector2 minPoint, Vector2 maxPoint)
    {
        public Vector2 min = minPoint;
        public Vector2 max = maxPoint;
        public Vector2 center = (minPoint + maxPoint) / 2;

        public MyBounds(MyBounds copyBounds) : this(copyBounds.min, copyBounds.max) => center = copyBounds.center;

        /// <summary>The centre stays where it was.</summary>
        public void SetMinMax(Vector2 minPoint, Vector2 maxPoint) => (min, max) = (minPoint, maxPoint);

        public void SetMinMaxAndCenter(Vector2 minPoint, Vector2 maxPoint)
        {
            SetMinMax(minPoint, maxPoint);
            center = (min + max) / 2;
        }
    }
}
