namespace Toybox;

/// <summary>What a camera sees, and how large.</summary>
readonly record struct ViewFrustum
{
    readonly Vector4 left;
    readonly Vector4 right;
    readonly Vector4 bottomPlane;
    readonly Vector4 topPlane;
    readonly Vector4 nearPlane;
    readonly Vector4 farPlane;
    readonly float pixels;
    readonly bool isFlat;

    public ViewFrustum(Camera camera) : this(camera, (int)camera.PixelViewport.W) { }

    /// <param name="height">Of the picture, in pixels.</param>
    public ViewFrustum(Camera camera, int height)
    {
        var matrix = Matrix = camera.ViewProjection();
        Vector4 Column(int i) => new(matrix[0, i], matrix[1, i], matrix[2, i], matrix[3, i]);
        Vector4 x = Column(0);
        Vector4 y = Column(1);
        Vector4 z = Column(2);
        Vector4 w = Column(3);
        // What has slid off the screen is not seen.
        float off = 2 * camera.Slide / camera.Viewport.Z;
        left = w * MathF.Min(1 + off, 1) + x;
        right = w * MathF.Min(1 - off, 1) - x;
        bottomPlane = w + y;
        topPlane = w - y;
        nearPlane = w + z;
        farPlane = w - z;
        Camera = camera;
        isFlat = camera.OrthographicSize is not null;
        pixels = camera.ProjectionScale * height;
        Layers = camera.LayerMask;
    }

    public Camera Camera { get; }

    public Matrix4x4 Matrix { get; }

    /// <summary>One bit for each layer of objects that it sees.</summary>
    public uint Layers { get; }

    public bool Intersects(Bounds bounds) =>
        IsInside(left, bounds) && IsInside(right, bounds) && IsInside(bottomPlane, bounds) && IsInside(topPlane, bounds)
        && IsInside(nearPlane, bounds) && IsInside(farPlane, bounds);

    /// <summary>Distance from the lens, along its way.</summary>
    public float DepthOf(Vector3 position) =>
        isFlat ? position.X * Matrix.M13 + position.Y * Matrix.M23 + position.Z * Matrix.M33 + Matrix.M43
        : position.X * Matrix.M14 + position.Y * Matrix.M24 + position.Z * Matrix.M34 + Matrix.M44;

    /// <summary>How many pixels a thing is wide.</summary>
    public float PixelWidthOf(Bounds bounds) => bounds.Radius * pixels / (isFlat ? 1 : MathF.Max(DepthOf(bounds.Centre), .1f));

    // Whether the box's best corner lies on the inner side of a plane.
    static bool IsInside(Vector4 plane, Bounds bounds)
    {
        Vector3 offset = new(plane.X, plane.Y, plane.Z);
        Vector3 half = (bounds.Max - bounds.Min) / 2;
        return Vector3.Dot(offset, bounds.Centre) + Vector3.Dot(Vector3.Abs(offset), half) + plane.W > 0;
    }
}
